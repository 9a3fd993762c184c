/*
 * Adds the effectDuration key to those of ActiveObjectNode, which are handled first.
 */
namespace Zelk;

/// <summary>Lets somebody appear or go.</summary>
public sealed class CharacterInOutNode : ActiveObjectNode
{
    float effectDuration = 1.5f;

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Number("effectDuration", ref effectDuration, missing: 0);
    }
}
