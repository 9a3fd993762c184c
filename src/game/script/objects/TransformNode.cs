using System.Numerics;

namespace Zelk;

/// <summary>Places, turns or sizes an object at once, as seen from its parent or from the world.</summary>
public abstract class TransformNode(string key, Vector3 usual) : FindObjectNode
{
    Vector3 value = usual;
    bool worldSpace;

    public override void Start()
    {
        var target = GetObject();
        if (target != null)
            Change(target, value, worldSpace);
    }

    protected abstract void Change(SceneObject target, Vector3 value, bool worldSpace);

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Flag("worldSpace", ref worldSpace, missing: false);
        keys.Vector(key, ref value, missing: Vector3.Zero);
    }
}
