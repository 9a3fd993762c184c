using System.Numerics;

namespace Zelk;

public sealed partial class Game
{
    /// <summary>How far behind the player the party walks.</summary>
    const float PartyGap = 2;

    /// <summary>Somebody in the party is a person.</summary>
    public bool IsHumanTeamate
    {
        get
        {
            foreach (var behavior in Behaviors)
                if (behavior is CharacterComponent { IsTeamMate: true, IsHuman: true })
                    return true;
            return false;
        }
    }

    /// <summary>The party without the player, in the order in which its members stand in the scene.</summary>
    public List<CharacterComponent> GetAllTeamMates()
    {
        var mates = new List<CharacterComponent>();
        GetTeamMatesInOrder(mates);
        return mates;
    }

    /// <summary>Fills the caller's list, in the order in which everybody counts the party.</summary>
    public void GetTeamMatesInOrder(List<CharacterComponent> mates)
    {
        GetAllTeamMatesNoAlloc(mates);
        mates.Sort(static (a, b) => a.SceneObject.SiblingIndex.CompareTo(b.SceneObject.SiblingIndex));
    }

    /// <summary>Fills the caller's list, in no order that matters.</summary>
    public void GetAllTeamMatesNoAlloc(List<CharacterComponent> mates)
    {
        mates.Clear();
        foreach (var behavior in Behaviors)
            if (behavior is CharacterComponent character && character.IsTeamMate)
                mates.Add(character);
    }

    public void SetVisibleTeammates(bool visible)
    {
        foreach (var behavior in Behaviors)
            if (behavior is CharacterComponent { IsTeamMate: true } mate)
                mate.SetVisible(visible);
    }

    /// <summary>Gathers the party around the player; on the map of the world it waits in a place of its own.</summary>
    public void ShowTeamMate(bool align, bool worldMap)
    {
        var player = PlayerCharacter;
        if (player == null)
            return;
        var camp = worldMap ? GameUtils.FindInLevel("WorldMapTeamMateZone") : null;
        AlignTeamMate(camp == null ? player.Position : camp.Position, align);
    }

    /// <summary>Puts the party behind a point, as seen by the player, or only lets it settle where it stands.</summary>
    public void AlignTeamMate(Vector3 point, bool align)
    {
        var player = PlayerCharacter;
        if (player == null)
            return;
        var behind = point - (player.SceneObject.Forward * PartyGap);
        foreach (var mate in GetAllTeamMates())
        {
            if (align)
            {
                mate.Position = FreePlace(mate, behind) ?? FreePlace(mate, point) ?? behind;
                mate.SceneObject.Rotation = player.SceneObject.Rotation;
                mate.Stop(false);
            }
            mate.ReSpawn();
        }
    }

    static Vector3? FreePlace(CharacterComponent who, Vector3 near)
    {
        var grid = Pathfinder.Instance;
        return grid == null ? null : grid.FindClosestNode(near, who.GetPathId(), true, 1, false)?.GetPosition();
    }
}
