using System.Numerics;

namespace Zelk;

/// <summary>Turns an object at once, by angles in degrees.</summary>
public sealed class TransformSetRotationNode() : TransformNode("euler", Vector3.Zero)
{
    protected override void Change(SceneObject target, Vector3 value, bool worldSpace)
    {
        if (worldSpace)
            target.Euler = value;
        else
            target.LocalEuler = value;
    }
}
