/*
 * Spins the wheels by how far the vehicle has moved and turned since the last remembered pose.
 * OnStart records the first pose, or the first step would measure from the origin.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Turns the wheels of a vehicle as far as it moves.</summary>
public sealed class WheelsMotion : Component
{
    SceneObject[] wheels = [];

    [NonSerialized]
    Vector3 prevPos;

    [NonSerialized]
    Quaternion prevRot;

    protected override void OnStart() => Remember();

    protected override void OnStep()
    {
        // Distance and angle add up, so turning on the spot spins them too.
        var amount = Vector3.Distance(prevPos, Position) + Rotations.Angle(prevRot, SceneObject.Rotation);
        if (amount <= 0)
            return;
        foreach (var wheel in wheels)
            wheel.LocalRotation *= Rotations.Yaw(amount);
        Remember();
    }

    void Remember() => (prevPos, prevRot) = (Position, SceneObject.Rotation);
}
