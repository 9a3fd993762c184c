namespace Zelk;

public sealed partial class CharacterComponent
{
    [NonSerialized]
    CharacterAction? _action;

    /// <summary>Takes up an action, which may walk the character to its place first.</summary>
    public void SetAction(CharacterAction? action)
    {
        _action = action;
        action?.Activate(this);
    }

    /// <summary>Acts, if the character stands near enough.</summary>
    public void DoAction()
    {
        if (_action is not { } action)
            return;
        _action = null;
        if (action._activationRange < 0 || Distances.CellsTo(action._activationPoint, Position) <= action._activationRange)
            action.Do(this);
        else if (IsPlayerOrTeammate && action.Detours-- > 0)
            SetAction(action);
        else if (IsPlayerOrTeammate)
            Game.World.HUD.Refuse("notification.you.cantget", action.Goal);
    }

    /// <summary>Forgets what the character was about to do, and what its hands were reaching for.</summary>
    public void StopAction()
    {
        _action = null;
        Motions.StopUse();
    }

    /// <summary>Has nobody to strike at and nowhere to go.</summary>
    public void Cleanup()
    {
        mTarget = null;
        Walker.ForgetPath();
    }

    /// <summary>Talks to somebody, or goes through the pockets of the dead. Here the one who acts is asked, not the target.</summary>
    public override void Use(CharacterComponent character)
    {
        if (character.IsDead)
        {
            SetAction(new PocketAction(character));
            return;
        }
        if (character.Character.fraction == "demo_dog")
            Game.World.TutorialController.HandleEvent(TutorialEvent.TrySpeakWithDog);
        SetAction(new DialogAction(character));
    }

    public void Steal(CharacterComponent character) => SetAction(new StealAction(character));

    public void Lockpick(LockerComponent locker) => SetAction(new LockpickAction(locker));

    public void CloseBox(LockerComponent locker) => SetAction(new CloseBoxAction(locker));

    /// <summary>Asks somebody to step aside.</summary>
    public void GoAway(CharacterComponent target) => SetAction(new GoAwayAction(target));

    /// <summary>Walks until the target can be seen from so many cells, and does to it what the thing in hand is made for.</summary>
    public void ProcessTarget(ITargetable target, int distance) => SetAction(new ProcessTargetAction(target, distance));
}
