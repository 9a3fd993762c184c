using System.Numerics;

namespace Zelk;

public sealed partial class CameraControl
{
    [NonSerialized]
    readonly CinematicPoint currentPoint = new();

    [NonSerialized]
    float _shakeTimer;

    [NonSerialized]
    float _shakeBias;

    [NonSerialized]
    float _shakeSpeed;

    [NonSerialized]
    float lift;

    public bool HasShake => _shakeTimer > 0;

    public void CinematicMoveTo(SceneObject tr, float time) => CinematicMoveTo(tr.Position, tr.Rotation, time);

    public void CinematicMoveTo(Vector3 pos, Quaternion rot, float time)
    {
        (currentPoint.startTime, currentPoint.trevelTime) = (Time.Now, time);
        currentPoint.startTr = new() { position = SceneObject.Position, rotation = SceneObject.Rotation };
        currentPoint.targrtTr = new() { position = pos, rotation = rot };
    }

    /// <summary>Glides until the camera looks at something the way it looks at its pivot now.</summary>
    public void CinematicLookAt(SceneObject tr, float time) =>
        CinematicMoveTo(SceneObject.Position + tr.Position - Position, SceneObject.Rotation, time);

    /// <summary>Bobs up and down, so many half-waves in all and so many a second.</summary>
    public void Shake(float bias, float speed, int iteration) => (_shakeBias, _shakeSpeed, _shakeTimer) = (bias, speed, iteration);

    void MoveCinematic()
    {
        if (_camera != null && _camera.Orthographic)
            UpdateViewMode(false);
        if (currentPoint is not { startTr: { } from, targrtTr: { } to })
            return;
        var t = currentPoint.trevelTime > 0 ? (float)((Time.Now - currentPoint.startTime) / currentPoint.trevelTime) : 1;
        SceneObject.Position = Maths.Lerp(from.position, to.position, t);
        SceneObject.Rotation = Quaternion.Slerp(from.rotation, to.rotation, Maths.Clamp01(t));
        if (t > 1)
            currentPoint.targrtTr = null;
    }

    void BobUp()
    {
        if (!HasShake)
            return;
        _shakeTimer = MathF.Max(_shakeTimer - (Time.Delta * _shakeSpeed), 0);
        Lift(MathF.Sin(_shakeTimer * MathF.PI) * _shakeBias);
    }

    /// <summary>Holds the camera above its place. Not every frame finds that anew, so it is let down first.</summary>
    void Lift(float height)
    {
        if (height != lift)
            SceneObject.Position += new Vector3(0, height - lift, 0);
        lift = height;
    }
}
