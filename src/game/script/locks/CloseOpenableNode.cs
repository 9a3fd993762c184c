namespace Zelk;

/// <summary>Shuts a lid, a gate or a hatch, without a sound.</summary>
public sealed class CloseOpenableNode : FindObjectNode
{
    public override void Start()
    {
        if (TryGet<Openable>(out var openable) && openable.IsOpen)
            openable.OpenOrClose(null);
    }
}
