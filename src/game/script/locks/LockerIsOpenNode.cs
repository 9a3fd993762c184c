namespace Zelk;

/// <summary>Asks whether something is unlocked, open or not.</summary>
public sealed class LockerIsOpenNode : FindObjectNode
{
    public override void Start() => Done(EntityOf(GetObject()) is Locker { lockLevel: 0 });
}
