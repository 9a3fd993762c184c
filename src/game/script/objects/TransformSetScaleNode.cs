/*
 * Supplies the key and the setter for the base class, turning a world size into a local one.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Gives an object another size.</summary>
public sealed class TransformSetScaleNode() : TransformNode("scale", Vector3.One)
{
    protected override void Change(SceneObject target, Vector3 value, bool worldSpace)
    {
        // With the local scale at one, WorldScale holds only what the parents add. Under parents
        // scaled by 2, a wanted 6 becomes 6 / 2 = 3.
        target.LocalScale = Vector3.One;
        target.LocalScale = worldSpace ? value / target.WorldScale : value;
    }
}
