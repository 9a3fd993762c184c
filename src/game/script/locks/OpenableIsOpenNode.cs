namespace Zelk;

/// <summary>Asks whether a lid, a gate or a hatch is open.</summary>
public sealed class OpenableIsOpenNode : FindObjectNode
{
    public override void Start() => Done(TryGet<Openable>(out var openable) && openable.IsOpen);
}
