namespace Zelk;

/// <summary>Switches the owner's source of sound on or off, as a radio.</summary>
public sealed class EnableSoundNode : StateNode
{
    bool enableSound = true;

    public override void Start()
    {
        if (TryGet<AudioSource>(gameObject, out var source))
            source.Enabled = enableSound;
    }

    protected override void Keys(NodeKeys keys) => keys.Flag("enableSound", ref enableSound);
}
