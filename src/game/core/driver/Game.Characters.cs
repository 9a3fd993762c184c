/*
 * Finds characters among the scene's behaviors and tells whether a character has enemies in the
 * level. The searches walk through Behaviors anew at each call and keep no index, so their cost
 * grows with the scene. Explosions use the search by id to turn a cell's busyId into a victim.
 */
using System.Numerics;

namespace Zelk;

public sealed partial class Game
{
    /// <summary>The dead too.</summary>
    public List<CharacterComponent> GetAllCharacters() => [.. Behaviors.OfType<CharacterComponent>()];

    public void GetAllCharactersInDistanceNoAlloc(List<CharacterComponent> characters, Vector3 position, float distance)
    {
        characters.Clear();
        // The square loses its fraction: a distance of 2.5 gives 6, not 6.25.
        var square = (int)(distance * distance);
        foreach (var behavior in Behaviors)
            if (behavior is CharacterComponent character && character.IsInDistance(position, square))
                characters.Add(character);
    }

    public CharacterComponent? FindCharacterById(int id)
    {
        // The first behavior with this id ends the search, so the result is null if that one is no
        // character.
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
        // Zero counts as hostile too; only a relationship above it is peaceful.
        foreach (var fraction in CacheGameData.GetActiveFractions())
            if (relationship.Get(character.FractionIdx, fraction) <= 0)
                return true;
        return false;
    }
}
