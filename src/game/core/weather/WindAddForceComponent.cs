namespace Zelk;

/// <summary>A gust of wind, some time after it was asked for. No level has one yet: it waits for authors.</summary>
public sealed class WindAddForceComponent : Component
{
    public float _force;

    /// <summary>Seconds until the gust comes, and how long it lasts.</summary>
    public float _waitTime;
    public float _forceTime;

    public bool playOnAwake;

    [NonSerialized]
    float t;

    public void Emit()
    {
        t = _waitTime;
        Enabled = true;
    }

    protected override void OnStart() => Enabled = playOnAwake;

    protected override void OnStep()
    {
        t -= Time.Delta;
        if (t > 0)
            return;
        Game.World.Weather.AddWindForce(_force, _forceTime);
        Enabled = false;
    }
}
