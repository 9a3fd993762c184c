/*
 * Turns level loading into a refresh of the hint button, and damage to the player into a LowHealth
 * tutorial event. Follow moves the damage subscription to whichever player is current; OnDisable
 * drops both subscriptions, and OnEnable takes them up again.
 */
namespace Zelk;

/// <summary>Watches over the player's health.</summary>
public sealed partial class TutorialOverlay
{
    const float LowShare = 0.5f;

    [NonSerialized]
    IDisposable? _playerSubscription;

    [NonSerialized]
    IDisposable? _damageSubscription;

    protected override void OnEnable()
    {
        GlobalEvents.AddListener<LevelLoaded>(OnLevelLoaded);
        _playerSubscription?.Dispose();
        _playerSubscription = Game.World.PlayerObservable.Subscribe(Follow);
        // Takes the player already there. Follow disposes the old subscription first, so a
        // repeated call leaves only one.
        Follow(Game.World.Player);
        // A popup that was on its way when all was switched off.
        if (_popupQueue.Count > 0 && !IsShown)
            ShowPopup();
    }

    protected override void OnDisable()
    {
        GlobalEvents.RemoveListener<LevelLoaded>(OnLevelLoaded);
        _playerSubscription?.Dispose();
        _damageSubscription?.Dispose();
        _playerSubscription = _damageSubscription = null;
        // Left set, it would make ShowPopup return at once when OnEnable restarts a waiting popup.
        _showing = null;
    }

    protected override void OnDestroy()
    {
        ForgetPictures();
        if (_blurTexture != null)
            _blurTexture.Destroy();
    }

    void OnLevelLoaded(LevelLoaded level) => SetupButton();

    void Follow(PlayerControl? player)
    {
        _damageSubscription?.Dispose();
        _damageSubscription = player?.CharacterComponent.Character.ReceivedDamage.Subscribe(_ => CheckHealth(player.CharacterComponent.Character));
    }

    /// <summary>Good advice comes too late for the dead.</summary>
    static void CheckHealth(Character character)
    {
        // With 40 hit points, 19 HP (0.475) raises the event and 20 (exactly 0.5) does not.
        if (character.HP > 0 && (float)character.HP / character.Stats.HitPoints < LowShare)
            Game.World.TutorialController.HandleEvent(TutorialEvent.LowHealth);
    }
}
