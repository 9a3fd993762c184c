namespace Zelk;

/// <summary>The strip at the lower edge of the play screen: how the player's character fares, what it holds and how it would use that.</summary>
public sealed partial class BoardHUD : Component
{
    /// <summary>What any consumable costs in the hand.</summary>
    public const int CONSUMABLE_AP_COST = 2;

    /// <summary>Tells players who aim by hand, or send a companion, what to pick.</summary>
    public SceneObject? AttackHint;

    public SceneObject skipTurnButton = null!;
    public CentralPanelHUD centralPanelBattle = null!;
    public CentralPanelHUD centralPanelWalking = null!;

    public AudioClip? m_SoundSwitchWeapon;
    public AudioClip? m_SoundSwitchMode;

    AudioClip? _soundManualTarget;

    [NonSerialized]
    bool _hasManualTarget;

    public static string GetApCostText(int cost) => $"{Localization.Localize("boardhud.ap")} <b>{cost}</b>";

    /// <summary>Shows how things stand; the interface calls it in each frame while nothing else has taken over the screen.</summary>
    public void Invalidate()
    {
        // One without a template takes orders all the same.
        if (ItemIcon == null || Game.World.Player is not { } player)
            return;
        ShowManualTarget(player.HasManualTarget);
        var inBattle = Game.World.battle.InBattle;
        centralPanelBattle.SceneObject.SetActive(inBattle);
        skipTurnButton.SetActive(inBattle);
        centralPanelWalking.SceneObject.SetActive(!inBattle);
        ShowHand(player.CharacterComponent.Character);
    }

    /// <summary>Takes what the other hand has ready.</summary>
    public void ChangeMainItemIndex()
    {
        if (!Game.World.WaitInput(true) || !Game.World.PlayerCharacter.Exists(out var player))
            return;
        Game.World.HUD.PlayUISound(m_SoundSwitchWeapon);
        player!.SwitchWeapon();
    }

    public void SwitchShotMode()
    {
        if (!Game.World.WaitInput(true) || Game.World.Player is not { } player)
            return;
        Game.World.HUD.PlayUISound(m_SoundSwitchMode);
        player.SwitchShotMode();
    }

    public void OnSnapCameraClick()
    {
        if (Game.World.Player is { } player)
            player.CameraSnap = true;
    }

    void ShowManualTarget(bool aims)
    {
        ShowHint(aims);
        if (aims == _hasManualTarget)
            return;
        _hasManualTarget = aims;
        Game.World.HUD.PlayUISound(_soundManualTarget);
    }

    void ShowHint(bool aims)
    {
        if (AttackHint == null)
            return;
        var hud = Game.World.HUD;
        AttackHint.SetActive(aims || hud.IsSendingMate);
        if (AttackHint.Active && AttackHint.GetInChildren<LocalizedText>().Exists(out var text))
        {
            var key = hud.HasWaitStateCapturePoint ? "boardhud.send_to_place" : hud.IsSendingMate ? "boardhud.send_to_foe" : "boardhud.aim_by_hand";
            if (text.LocalizationID != key)
                text.Text = key;
        }
    }
}
