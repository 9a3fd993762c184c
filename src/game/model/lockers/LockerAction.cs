namespace Zelk;

/// <summary>Walks to a chest or a door and tries to open it.</summary>
public abstract class LockerAction : CharacterAction
{
    protected const int Cost = 2;

    readonly LockerComponent component;

    protected LockerAction(LockerComponent component)
    {
        this.component = component;
        _activationRange = 0;
    }

    public override void Activate(CharacterComponent owner) => WalkTo(owner, component);

    /// <summary>Holds the key to the lock, if the character has it in hand.</summary>
    protected static bool Unlock(CharacterComponent owner, Locker locker)
    {
        if (locker.lockLevel != 0 && locker.Prototype.Exists(out var proto) && proto.lockerKey != null
            && owner.Character.HasItemInHand(proto.lockerKey))
            locker.lockLevel = 0;
        return locker.lockLevel == 0;
    }

    /// <summary>Asks for the code, or tells that the lock is shut. True when a code was asked for.</summary>
    protected bool Refuse(Locker locker)
    {
        if (locker.pinCode != 0)
        {
            Game.World.HUD.pinMenu.Show(OnPIN);
            return true;
        }
        component.PlayLockedSound();
        Game.World.HUD.Refuse("notification.locker.lock", component);
        return false;
    }

    protected abstract void OnUnlocked();

    /// <summary>-1 is a menu left without an answer.</summary>
    void OnPIN(int enteredPin)
    {
        if (enteredPin == -1 || component == null || component.locker is not { } locker)
            return;
        if (enteredPin != locker.pinCode)
        {
            component.PlayLockedSound();
            Game.World.HUD.Refuse("notification.locker.wrongpin", component);
            return;
        }
        var experience = Game.World.GainExp(locker.lockLevel / LockerComponent.LevelsPerExperience);
        Game.World.Msg(true, "notification.you.exp", experience);
        locker.lockLevel = 0;
        OnUnlocked();
    }
}
