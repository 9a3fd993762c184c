/*
 * Describes chests and doors as data: their sounds, key and template folder. CreateEntity makes
 * the matching entity and points it back to its prototype.
 */
namespace Zelk;

public abstract class LockerProto : DestructibleProto
{
    /// <summary>Opens it when held in a hand.</summary>
    public ItemProto? lockerKey;

    public AudioClipRef soundOpen = new();

    public AudioClipRef soundLocked = new();

    public AudioClipRef soundLooting = new();

    public AudioClipRef[] soundHit = [];
}

public class ChestProto : LockerProto
{
    public const string ChestFolder = "Entities/Chest/";

    public override Template? Template => LoadTemplate(ChestFolder, Name, Fallback);

    public override string TemplatePath => ChestFolder + Name;

    public override Entity? CreateEntity() => new Chest { Prototype = this };
}

public class DoorProto : LockerProto
{
    public const string DoorFolder = "Entities/Door/";

    /// <summary>
    /// When this is not valid, shutting plays soundOpen instead.
    /// </summary>
    public AudioClipRef soundClose = new();

    public override Template? Template => LoadTemplate(DoorFolder, Name, Fallback);

    public override string TemplatePath => DoorFolder + Name;

    public override Entity? CreateEntity() => new Door { Prototype = this };

    /// <summary>
    /// Breaking a shut door frees its cells but leaves m_Open false, and a door's first step locks
    /// the cells by that flag. A door that is removed or has no hit points passes.
    /// </summary>
    protected override IEnumerable<string> FindFaults() =>
        RemoveOnDestroy || HitPoints <= 0 ? [] : ["a door that stays when it is broken would close its doorway again after loading"];
}
