namespace Zelk;

/// <summary>Opens or shuts a gate or a hatch, and the way through it.</summary>
public sealed class OpenableNode : FindObjectNode
{
    /// <summary>Nobody sees it move.</summary>
    bool force;

    bool locked;

    public override void Start()
    {
        var target = GetObject();
        if (TryGet<Openable>(target, out var openable))
        {
            if (force)
                openable.Init(!locked);
            else if (openable.IsOpen == locked)
                openable.OpenOrClose(null);
        }
        if (TryGet<PathPoints>(target, out var way))
            way.Lock(locked);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Flag("force", ref force);
        keys.Flag("locked", ref locked);
        base.Keys(keys);
    }
}
