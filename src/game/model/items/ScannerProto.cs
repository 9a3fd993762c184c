namespace Zelk;

/// <summary>Sweeps around itself for what is hidden.</summary>
public class ScannerProto : ItemProto
{
    AudioClipRef _clip = new();
    float _radius = 1;

    public AudioClip? Clip => _clip.Get();

    public float Radius => _radius;

    public override Entity? CreateEntity() => new Geiger { Prototype = this };
}
