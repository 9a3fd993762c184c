/*
 * Calls OpenOrClose only while the door is open, so a shut one stays untouched.
 */
namespace Zelk;

/// <summary>Shuts an open door.</summary>
public sealed class CloseDoorNode : FindObjectNode
{
    public override void Start()
    {
        if (TryGet<DoorComponent>(out var door) && door.IsOpen)
            door.OpenOrClose();
    }
}
