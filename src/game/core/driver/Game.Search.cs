using System.Numerics;

namespace Zelk;

public sealed partial class Game
{
    [NonSerialized]
    readonly Collider[] nearby = new Collider[255];

    /// <summary>The living characters that a ball touches, the nearest first.</summary>
    public CharacterComponent[] GetCharactersInRadius(Vector3 position, float distance, bool sort)
    {
        var count = Physics.Overlap(position, distance, nearby, Layers.Mask("Character"));
        var found = new List<CharacterComponent>();
        for (var i = 0; i < count; i++)
            if (EntityComponentUtils.GetEntityFromObject(nearby[i].SceneObject) is CharacterComponent character && character != null && !character.IsDead)
                found.Add(character);
        return [.. found.OrderBy(x => Vector3.DistanceSquared(x.Position, position))];
    }
}
