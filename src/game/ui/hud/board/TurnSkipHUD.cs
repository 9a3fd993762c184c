/*
 * While enabled, it follows whose turn it is in the current battle and swaps one picture between
 * two sprites. OnEnable subscribes and then applies the present value itself, so the picture is
 * right before the first change comes; OnDisable ends the subscription.
 */
namespace Zelk;

/// <summary>Shows whose turn it is.</summary>
public sealed class TurnSkipHUD : Component
{
    Picture _turnSkipImage = null!;
    Sprite? _playerTurnSkipSprite;
    Sprite? _enemyTurnSkipSprite;

    [NonSerialized]
    IDisposable? _subscription;

    public bool IsShown => SceneObject.Active;

    public void Show() => SceneObject.SetActive(true);

    public void Hide() => SceneObject.SetActive(false);

    public void SetTurnSkipImage(bool isPlayerTurn) => _turnSkipImage.Sprite = isPlayerTurn ? _playerTurnSkipSprite : _enemyTurnSkipSprite;

    protected override void OnEnable()
    {
        _subscription?.Dispose();
        var own = Game.World.battle.IsPlayerOwnTurn;
        _subscription = own.Subscribe(SetTurnSkipImage);
        SetTurnSkipImage(own.Value);
    }

    protected override void OnDisable()
    {
        _subscription?.Dispose();
        _subscription = null;
    }
}
