namespace Zelk;

public sealed partial class Game
{
    /// <summary>The party without the player, in the order in which its members stand in the scene.</summary>
    public List<CharacterComponent> GetAllTeamMates()
    {
        var mates = new List<CharacterComponent>();
        GetAllTeamMatesNoAlloc(mates);
        mates.Sort(static (a, b) => a.SceneObject.SiblingIndex.CompareTo(b.SceneObject.SiblingIndex));
        return mates;
    }

    /// <summary>Fills the caller's list, in no order that matters.</summary>
    public void GetAllTeamMatesNoAlloc(List<CharacterComponent> mates)
    {
        mates.Clear();
        foreach (var behavior in Behaviors)
            if (behavior is CharacterComponent character && character.IsTeamMate)
                mates.Add(character);
    }

    public List<CharacterComponent> GetAllCharacters() => [.. Behaviors.OfType<CharacterComponent>()];

    public CharacterComponent? FindCharacterById(int id)
    {
        foreach (var behavior in Behaviors)
            if (behavior.SceneObject.Id == id)
                return behavior as CharacterComponent;
        return null;
    }

    public CharacterComponent? FindCharacterByName(string name)
    {
        if (string.IsNullOrEmpty(name))
            return null;
        foreach (var behavior in Behaviors)
            if (behavior.Name == name)
                return behavior as CharacterComponent;
        return null;
    }

    /// <summary>Some faction of this level is hostile to the character; all are to one that belongs to none.</summary>
    public bool HasEnemyAround(Character character)
    {
        if (character.fraction.Length == 0)
            return true;
        foreach (var fraction in CacheGameData.GetActiveFractions())
            if (relationship.Get(character.FractionIdx, fraction) <= 0)
                return true;
        return false;
    }
}
