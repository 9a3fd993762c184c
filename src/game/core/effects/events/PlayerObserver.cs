/*
 * Follows PlayerObservable while enabled and passes the player's character on to _storage.
 */
namespace Zelk;

/// <summary>Has a row of widgets show the player's character, whoever that is.</summary>
public sealed class PlayerObserver : Component
{
    CharacterComponetStorage? _storage;

    [NonSerialized]
    IDisposable? _playerSubscription;

    protected override void OnEnable()
    {
        _playerSubscription?.Dispose();
        _playerSubscription = Game.World.PlayerObservable.Subscribe(Show);
        // Shows a player who was set before this subscription began.
        Show(Game.World.Player);
    }

    protected override void OnDisable()
    {
        _playerSubscription?.Dispose();
        _playerSubscription = null;
    }

    void Show(PlayerControl? player)
    {
        // Without a player or character the storage keeps the last one.
        if (_storage != null && (player?.CharacterComponent).Exists(out var character))
            _storage.CharacterComponent.Set(character);
    }
}
