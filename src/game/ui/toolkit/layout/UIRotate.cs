using System.Numerics;

namespace Zelk;

/// <summary>Turns an element, for callbacks that know the angle. For windows of add-ons.</summary>
public sealed class UIRotate : Component
{
    /// <summary>Degrees.</summary>
    public float value;

    public void SetZ(float z)
    {
        value = z;
        SceneObject.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, z * MathF.PI / 180);
    }
}
