namespace Zelk;

/// <summary>A device in the hand that clicks or sweeps; the screen shows what it finds.</summary>
public class Geiger : ActiveItem;

public class GeigerProto : ItemProto
{
    AudioClipRef _clip = new();
    float _radius = 1;

    public AudioClip? Clip => _clip.Get();

    public float SqrRadius => _radius * _radius;

    public override Entity? CreateEntity() => new Geiger { Prototype = this };
}

public class ScannerProto : ItemProto
{
    AudioClipRef _clip = new();
    float _radius = 1;

    public AudioClip? Clip => _clip.Get();

    public float Radius => _radius;

    public override Entity? CreateEntity() => new Geiger { Prototype = this };
}

public class FishingRodProto : ItemProto;
