using System.Numerics;

namespace Zelk;

/// <summary>On the camera of the game.</summary>
public sealed class CameraControl : Component
{
    [NonSerialized]
    float _shakeTimer;

    [NonSerialized]
    float _shakeBias;

    [NonSerialized]
    float _shakeSpeed;

    [NonSerialized]
    float lift;

    public bool HasShake => _shakeTimer > 0;

    /// <summary>Bobs up and down, so many half-waves in all and so many a second.</summary>
    public void Shake(float bias, float speed, int iteration) => (_shakeBias, _shakeSpeed, _shakeTimer) = (bias, speed, iteration);

    protected override void OnStart()
    {
        if (Game.World != null)
            Game.World.cameraControl = this;
    }

    protected override void OnAfterStep()
    {
        if (!HasShake && lift == 0)
            return;
        _shakeTimer = MathF.Max(_shakeTimer - (Time.Delta * _shakeSpeed), 0);
        var next = MathF.Sin(_shakeTimer * MathF.PI) * _shakeBias;
        Position += new Vector3(0, next - lift, 0);
        lift = next;
    }
}
