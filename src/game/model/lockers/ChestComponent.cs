/*
 * Moves a chest's lid, plays its sounds and keeps the chest's open flag in step with it. Open,
 * OnClose and ForceClose check the flag first, because Move only toggles; OpenOrClose toggles
 * without asking. The lid is looked up at creation and set to the chest's state on the first step.
 */
namespace Zelk;

public sealed partial class ChestComponent : LockerComponent
{
    [NonSerialized]
    Openable? _openable;

    [NonSerialized]
    bool m_Init;

    public Chest? chest => Entity as Chest;

    /// <summary>Opens a chest and counts what the player finds there for the first time.</summary>
    public static void LootChest(ChestComponent target)
    {
        // Must come before Open, which sets touched; after it the money would not be counted.
        if (target.chest is { touched: false } found && Game.World.PlayerCharacter.Exists(out var player))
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
        // Looting an open chest again leaves the lid alone, as a second Move would shut it.
        if (!own.open)
            MoveAloud();
    }

    public void OpenOrClose() => Move(Proto == null ? null : Proto.soundOpen.Get());

    public override void OnClose()
    {
        if (chest is { open: true })
            MoveAloud();
    }

    /// <summary>For scripts: without a sound.</summary>
    public void ForceClose()
    {
        if (chest is { open: true })
            Move(null);
    }

    public override bool CanClose() => _openable != null && chest is { open: true };

    public override void OnHPChanged(int newHP)
    {
        // Goes on only for a locked chest that survives the hit: with 100 HitPoints, 50 left keeps
        // it locked and 49 cracks it.
        if (chest is not { } own || newHP <= 0 || own.lockLevel <= 0 || newHP >= Proto!.HitPoints / 2)
            return;
        Crack();
        own.lockLevel = 0;
        OpenOrClose();
    }

    public void PlayOpenSound() => Play(Proto == null ? null : Proto.soundOpen);

    public void PlayLootingSound() => Play(Proto == null ? null : Proto.soundLooting);

    protected override void OnCreate() => _openable = SceneObject.Get<Openable>();

    protected override void OnStep()
    {
        if (!m_Init)
        {
            // Set before the test, so the lid is initialised at most once.
            m_Init = true;
            if (_openable != null && chest is { } own)
                _openable.Init(own.open);
        }
        InvalidateTargetInfo();
    }

    /// <summary>Heard once, also when it has no lid or the lid only turns round.</summary>
    void MoveAloud()
    {
        Move(null);
        PlayOpenSound();
    }

    void Move(AudioClip? sound)
    {
        // Without a lid nothing toggles, and the open flag keeps its value.
        if (_openable == null || chest is not { } own)
            return;
        _openable.OpenOrClose(sound);
        own.open = !own.open;
    }
}
