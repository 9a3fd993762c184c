namespace Zelk;

/// <summary>Asks whether a door stands open.</summary>
public sealed class DoorIsOpenNode : FindObjectNode
{
    public override void Start() => Done(TryGet<DoorComponent>(out var door) && door.IsOpen);
}
