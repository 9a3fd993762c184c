namespace Zelk;

public sealed partial class CharacterComponent
{
    [NonSerialized]
    bool _isInited;

    [NonSerialized]
    Collider? _collider;

    /// <summary>All parts of its body are known, and it takes part in the game.</summary>
    public bool IsInited => Animation != null && _isInited;

    protected override void OnStart()
    {
        base.OnStart();
        Turning.Stay();
        Motions.Init();
        InvalidateController();
        Game.World.worldTime.OnTimer.Add(GameUpdate);
        _skeleton = SceneObject.GetInChildren<CharacterSkeleton>();
        InvalidateWeapon(false, FinalizeStart);
        InvalidateAllSlots(false);
        InitAppearance();
        _collider = SceneObject.GetInChildren<Collider>();
    }

    /// <summary>Who has been here before takes up its place again.</summary>
    protected override void OnEnable()
    {
        base.OnEnable();
        if (Animation == null)
            return;
        InvalidateAllSlots(true);
        if (IsDead)
            Footing.Lie();
        else
            Cell();
        Game.World.worldTime.OnTimer.Add(GameUpdate);
    }

    protected override void OnDisable()
    {
        UnCell();
        Game.World.worldTime.OnTimer.Remove(GameUpdate);
        Game.World.battle.UnRegister(this);
        base.OnDisable();
    }

    protected override void OnDestroy()
    {
        Remains.WipeBlood();
        CleanTargetInfo();
        Controller?.Destroy(this);
        base.OnDestroy();
    }

    public override void Deactivate()
    {
        CleanTargetInfo();
        CloseCommunication();
        base.Deactivate();
    }

    /// <summary>Comes when the weapon is in the hand.</summary>
    void FinalizeStart()
    {
        _isInited = true;
        Character.Tick(0);
        if (!IsDead)
        {
            ReturnToBattle();
            if (HasStun)
                Motions.Play("Stun_Idle");
            else
                SleepOn();
            Gaze.Init();
        }
        else if (!Character.SecialDeadMode)
            Remains.LieFromStart();
        Turning.Begin();
        directioanlRequest.Reset();
    }

    /// <summary>It was saved in the middle of a fight.</summary>
    void ReturnToBattle()
    {
        if (!Character._inBattle)
            return;
        if (!Game.World.battle.InBattle)
        {
            Character._inBattle = false;
            return;
        }
        Game.World.battle.Register(this);
        Motions.BeginInBattle();
    }

    /// <summary>Somebody else decides for it from now on: it has joined or left the party.</summary>
    public void InvalidateController()
    {
        Controller = Character.IsAI ? new AIControl() : new PlayerControl();
        Controller.Start(this);
    }
}
