namespace Zelk;

/// <summary>Opens and unlocks a door or, with a lock level, shuts and locks it. One that is so already stays as it is.</summary>
public sealed class OpenDoorNode : FindObjectNode
{
    int lockLevel;

    /// <summary>Otherwise only the lock changes.</summary>
    bool openOrClose = true;

    public override void Start()
    {
        if (!TryGet<DoorComponent>(out var door) || door.door is not { } own || door.IsOpen == (lockLevel == 0))
            return;
        if (openOrClose)
            door.OpenOrClose();
        own.lockLevel = lockLevel;
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("lockLevel", ref lockLevel);
        keys.Flag("openOrClose", ref openOrClose, usual: true);
        base.Keys(keys);
    }
}
