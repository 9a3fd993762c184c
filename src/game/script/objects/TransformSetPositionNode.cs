/*
 * Supplies the key and the setter for the base class, which finds the object and skips a missing
 * one.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Moves an object at once.</summary>
public sealed class TransformSetPositionNode() : TransformNode("pos", Vector3.Zero)
{
    protected override void Change(SceneObject target, Vector3 value, bool worldSpace)
    {
        if (worldSpace)
            target.Position = value;
        else
            target.LocalPosition = value;
    }
}
