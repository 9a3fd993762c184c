namespace Zelk;

public sealed class StopSoundNode : FindObjectNode
{
    public override void Start()
    {
        if (TryGet<AudioSource>(out var source))
            source.Stop();
    }
}
