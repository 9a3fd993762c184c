namespace Zelk;

/// <summary>Sets a sound's volume by how far the camera is, wherever the ears are. No level has one yet: it waits for authors.</summary>
public sealed class SoundVolumeByDistToCamera : Component
{
    AudioSource? _source;

    [NonSerialized]
    Camera? _main;

    protected override void OnStart() => _main = Camera.Main;

    protected override void OnStep()
    {
        if (_source == null || _main == null || _source.DistanceCurve is not { } curve || _source.MaxDistance <= 0)
            return;
        _source.Volume = curve.At(System.Numerics.Vector3.Distance(_main.Position, Position) / _source.MaxDistance);
    }
}
