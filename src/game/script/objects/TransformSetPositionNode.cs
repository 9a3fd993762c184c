using System.Numerics;

namespace Zelk;

/// <summary>Moves an object at once.</summary>
public sealed class TransformSetPositionNode : FindObjectNode
{
    Vector3 position;
    bool worldSpace;

    public override void Start()
    {
        var target = GetObject();
        if (target == null)
            return;
        if (worldSpace)
            target.Position = position;
        else
            target.LocalPosition = position;
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Flag("worldSpace", ref worldSpace, missing: false);
        keys.Vector("pos", ref position, missing: Vector3.Zero);
    }
}
