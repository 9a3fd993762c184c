namespace Zelk;

/// <summary>Which member of the party all party screens show.</summary>
public static class CharacterSelectorHUD
{
    /// <summary>0 is the player. It is a place in the party of the moment and not a person, so nobody who left is ever shown.</summary>
    static int _characterIndex;

    /// <summary>Reused: the rows of a screen ask for their character in every frame.</summary>
    static readonly List<CharacterComponent> mates = [];

    /// <summary>The player stands in for a team mate who is gone.</summary>
    public static CharacterComponent GetCurrent()
    {
        var current = GetCharacterByIndex(_characterIndex);
        return current == null ? Game.World.Player!.CharacterComponent : current;
    }

    /// <returns>Nobody for a number outside the party.</returns>
    public static CharacterComponent? GetCharacterByIndex(int index)
    {
        if (index == 0)
            return Game.World.PlayerCharacter;
        Game.World.GetTeamMatesInOrder(mates);
        return index > 0 && index <= mates.Count ? mates[index - 1] : null;
    }

    public static int GetCharacterIndex() => _characterIndex;

    /// <summary>Anybody outside the party means the player.</summary>
    /// <returns>Whether another member is shown now.</returns>
    public static bool SetCharacter(CharacterComponent? next)
    {
        var last = _characterIndex;
        _characterIndex = next == null ? 0 : Game.World.GetAllTeamMates().IndexOf(next) + 1;
        return _characterIndex != last;
    }

    /// <summary>The next member; the player follows the last one.</summary>
    public static void SwapCharacter() => _characterIndex = (_characterIndex + 1) % (Game.World.GetAllTeamMates().Count + 1);

    public static void Reset() => _characterIndex = 0;
}
