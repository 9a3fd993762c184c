namespace Zelk;

/// <summary>Silences the sound of an object.</summary>
public sealed class StopSoundNode : FindObjectNode
{
    public override void Start()
    {
        if (TryGet<AudioSource>(out var source))
            source.Stop();
    }
}
