/*
 * Holds the camera at a distance from a focus that trails the target, with angles and distance
 * taken from the mouse after the steps of each frame.
 */
using System.Numerics;
using Zelk.Engine;

namespace Zelk.Desktop;

/// <summary>Looks down on its target: the right button turns and tilts, the wheel comes nearer.</summary>
sealed class CampCamera : Component
{
    const float LowestTilt = 45;
    const float HighestTilt = 85;

    Vector3 focus;
    Vector3 speed;
    float yaw;
    float tilt = 60;
    float distance = 27;

    public SceneObject? Target { get; set; }

    protected override void OnCreate()
    {
        var camera = SceneObject.Add<Camera>();
        camera.FieldOfView = 40;
        SceneObject.Add<AudioListener>();
        // Starts halfway between the origin and the target, and the damping then glides the rest
        // of the way.
        focus = Target == null ? Vector3.Zero : Target.Position / 2;
    }

    protected override void OnAfterStep()
    {
        if (Engine.Input.Held(KeyCode.MouseRight))
        {
            yaw += Engine.Input.Axis(InputAxis.MouseX) * 4;
            tilt = Maths.Clamp(tilt - (Engine.Input.Axis(InputAxis.MouseY) * 2), LowestTilt, HighestTilt);
        }
        distance = Maths.Clamp(distance - (Engine.Input.Axis(InputAxis.MouseWheel) * 15), 10, 40);
        if (Target != null)
            focus = Maths.Damp(focus, Target.Position + new Vector3(0, 1.5f, 0), ref speed, 0.45f, Time.RealDelta);
        SceneObject.Rotation = Rotations.Euler(tilt, yaw, 0);
        // Forward follows from the rotation set just before; in the other order the camera would
        // stand by the last frame's angles.
        SceneObject.Position = focus - (SceneObject.Forward * distance);
    }
}
