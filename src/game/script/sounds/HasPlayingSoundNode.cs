namespace Zelk;

/// <summary>Asks whether something is heard.</summary>
public sealed class HasPlayingSoundNode : FindObjectNode
{
    public override void Start() => Done(TryGet<AudioSource>(out var source) && source.IsPlaying);
}
