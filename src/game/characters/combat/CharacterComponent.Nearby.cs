using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>What a dull ear misses, in units.</summary>
    const int HearingRange = 10;

    const int SharpestEar = 30;

    static readonly Collider[] around = new Collider[255];

    /// <summary>
    /// Fills the list with the living characters around a place, but this one. Asked to mind sneaking, the less alert one
    /// hears less far. Those who only just enter the level have no cell yet, and would be seen through every wall.
    /// </summary>
    public void GetCharactersInRange(Vector3 position, float dist, bool checkSneak, List<CharacterComponent> result)
    {
        result.Clear();
        if (checkSneak)
            dist -= HearingRange - (Math.Clamp(Character.Stats.Alertness, 0, SharpestEar) / 3f);
        var count = dist <= 0 ? 0 : Physics.Overlap(position, dist, around, Layers.Mask("Character"));
        for (var i = 0; i < count; i++)
            if (EntityComponentUtils.GetEntityFromObject(around[i].SceneObject) is CharacterComponent other && other != null && other != this && other._spawn && !other.IsDead && !result.Contains(other))
                result.Add(other);
    }
}
