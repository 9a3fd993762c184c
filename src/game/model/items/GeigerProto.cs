/*
 * Holds a clip and a radius, handed out squared, for the Geiger it creates.
 */
namespace Zelk;

/// <summary>Clicks near radiation.</summary>
public class GeigerProto : ItemProto
{
    AudioClipRef _clip = new();
    float _radius = 1;

    public AudioClip? Clip => _clip.Get();

    public float SqrRadius => _radius * _radius;

    public override Entity? CreateEntity() => new Geiger { Prototype = this };
}
