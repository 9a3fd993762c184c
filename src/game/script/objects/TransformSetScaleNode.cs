using System.Numerics;

namespace Zelk;

/// <summary>Gives an object another size.</summary>
public sealed class TransformSetScaleNode : FindObjectNode
{
    Vector3 scale = Vector3.One;
    bool worldSpace;

    public override void Start()
    {
        var target = GetObject();
        if (target == null)
            return;
        target.LocalScale = Vector3.One;
        target.LocalScale = worldSpace ? scale / target.WorldScale : scale;
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Flag("worldSpace", ref worldSpace, missing: false);
        keys.Vector("scale", ref scale, missing: Vector3.Zero);
    }
}
