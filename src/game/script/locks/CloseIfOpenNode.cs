/*
 * Looks up one target and treats it as a door first, and as a chest only when it has no door.
 */
namespace Zelk;

/// <summary>Shuts a door or a chest.</summary>
public sealed class CloseIfOpenNode : FindObjectNode
{
    public override void Start()
    {
        var target = GetObject();
        if (TryGet<DoorComponent>(target, out var door))
        {
            // OpenOrClose toggles, so a door that is already shut would swing open without this
            // test.
            if (door.IsOpen)
                door.OpenOrClose();
        }
        else if (TryGet<ChestComponent>(target, out var chest) && chest.CanClose())
            chest.ForceClose();
    }
}
