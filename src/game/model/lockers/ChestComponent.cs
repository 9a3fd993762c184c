namespace Zelk;

public sealed partial class ChestComponent : LockerComponent
{
    [NonSerialized]
    bool m_Init;

    public Chest? chest => Entity as Chest;

    Openable? Lid => SceneObject.Get<Openable>();

    /// <summary>Opens a chest and counts what the player finds there for the first time.</summary>
    public static void LootChest(ChestComponent target)
    {
        if (target.chest is { touched: false } found && Game.World.PlayerCharacter is var player && player != null)
            player.Character.results.CheckMoney(found.Inventory);
        target.Open();
        target.PlayLootingSound();
    }

    public override void Use(CharacterComponent character) => character.SetAction(new OpenLockerAction(this));

    public void Open()
    {
        if (chest is not { } own)
            return;
        own.touched = true;
        if (!own.open)
            Move();
    }

    public void OpenOrClose()
    {
        var lid = Lid;
        if (lid == null || chest is not { } own)
            return;
        lid.OpenOrClose(Proto == null ? null : Proto.soundOpen.Get());
        own.open = !own.open;
    }

    public override void OnClose()
    {
        if (chest is { open: true })
            Move();
    }

    /// <summary>For scripts: without a sound.</summary>
    public void ForceClose()
    {
        var lid = Lid;
        if (lid == null || chest is not { open: true } own)
            return;
        lid.OpenOrClose(null);
        own.open = false;
    }

    public override bool CanClose() => Lid != null && chest is { open: true };

    public override void OnHPChanged(int newHP)
    {
        if (chest is not { } own || newHP <= 0 || own.lockLevel <= 0 || newHP >= Proto!.HitPoints / 2)
            return;
        Crack(own);
        OpenOrClose();
    }

    public void PlayOpenSound() => Play(Proto == null ? null : Proto.soundOpen);

    public void PlayLootingSound() => Play(Proto == null ? null : Proto.soundLooting);

    protected override void OnStep()
    {
        if (!m_Init)
        {
            m_Init = true;
            if (Lid is var lid && lid != null && chest is { } own)
                lid.Init(own.open);
        }
        InvalidateTargetInfo();
    }

    /// <summary>The lid sounds by itself; a chest without one is only heard.</summary>
    void Move()
    {
        if (Lid == null)
            PlayOpenSound();
        else
            OpenOrClose();
    }
}
