/*
 * Keeps three things in step: the entity's m_Open flag, the leaf that Openable shows and the
 * doorway cells that PathPoints locks. OnCreate finds the two parts, the first OnStep brings them
 * in line with the flag, and from then on OpenOrClose turns all three. Damage arrives through
 * OnHPChanged, which can spring the lock or free the cells.
 */
using System.Numerics;

namespace Zelk;

/// <summary>A door closes the cells of its doorway while it is shut.</summary>
public sealed partial class DoorComponent : LockerComponent
{
    [NonSerialized]
    Openable? mOpenable;

    [NonSerialized]
    PathPoints? mLockPoints;

    [NonSerialized]
    bool m_Init;

    public Door? door
    {
        get
        {
            Touch();
            return Entity as Door;
        }
    }

    public bool IsOpen => mOpenable != null && door is { m_Open: true };

    /// <summary>Somebody stands in the doorway.</summary>
    bool IsBlocked => mLockPoints != null && !mLockPoints.CanLock();

    public override void Use(CharacterComponent character) => character.SetAction(new OpenLockerAction(this));

    /// <summary>Does nothing while it is blocked.</summary>
    public void OpenOrClose()
    {
        if (mOpenable == null || door is not { } own || IsBlocked)
            return;
        // Before the first step only the flag changes, and OnStep later shows it through Init,
        // without sound or movement. SoundOf must run before the flag is flipped, since it picks
        // the sound by the old state.
        if (m_Init)
            mOpenable.OpenOrClose(SoundOf(own));
        own.m_Open = !own.m_Open;
        if (m_Init && mLockPoints != null)
            mLockPoints.Lock(!mOpenable.IsOpen);
    }

    public bool HasLockPoint(Vector3 point) => mLockPoints != null && mLockPoints.In(point);

    /// <summary>Companions rest anywhere, and a door shuts on nobody.</summary>
    void ClearDoorway()
    {
        foreach (var mate in Game.World.GetAllTeamMates())
            if (HasLockPoint(mate.Position))
                mate.GoAway();
    }

    public override void OnHPChanged(int newHP)
    {
        if (door is not { } own)
            return;
        if (newHP > 0)
        {
            // Half is a whole number: of 25 hit points it is 12, so the lock holds at 12 and gives
            // at 11. Once the lock level is 0, later hits end here and do not turn the door again.
            if (own.lockLevel <= 0 || newHP >= Proto!.HitPoints / 2)
                return;
            Crack();
            own.lockLevel = 0;
            OpenOrClose();
            return;
        }
        if (IsOpen)
            return;
        if (own.lockLevel > 0)
            Crack();
        if (mLockPoints != null)
            mLockPoints.Lock(false);
    }

    protected override void OnCreate()
    {
        mOpenable = SceneObject.Get<Openable>();
        mLockPoints = SceneObject.Get<PathPoints>();
    }

    protected override void OnStep()
    {
        if (!m_Init)
        {
            m_Init = true;
            if (mOpenable != null && door is { } own)
                mOpenable.Init(own.m_Open);
            // Needs the state that Init has just set; asked earlier, a door loaded open would lock
            // its cells.
            if (mOpenable != null && mLockPoints != null)
                mLockPoints.Lock(!mOpenable.IsOpen);
        }
        InvalidateTargetInfo();
    }

    static AudioClip? SoundOf(Door own)
    {
        var proto = own.Prototype;
        if (proto == null)
            return null;
        return own.m_Open && proto.soundClose.IsValid() ? proto.soundClose.Get() : proto.soundOpen.Get();
    }
}
