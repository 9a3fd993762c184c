using System.Numerics;

namespace Zelk;

/// <summary>Turns an object at once, by angles in degrees.</summary>
public sealed class TransformSetRotationNode : FindObjectNode
{
    Vector3 eulers;
    bool worldSpace;

    public override void Start()
    {
        var target = GetObject();
        if (target == null)
            return;
        if (worldSpace)
            target.Euler = eulers;
        else
            target.LocalEuler = eulers;
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Flag("worldSpace", ref worldSpace, missing: false);
        keys.Vector("euler", ref eulers, missing: Vector3.Zero);
    }
}
