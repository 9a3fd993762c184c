using System.Numerics;

namespace Zelk;

/// <summary>How a popup comes up.</summary>
public sealed partial class TutorialOverlay
{
    const float WaitSeconds = 0.5f;

    /// <summary>Keeps the player from ordering anything in the moment before, and darkens the screen until it is as dark as the popup.</summary>
    SceneObject _inputBlocker = null!;

    [NonSerialized]
    Routine? _showing;

    [NonSerialized]
    bool _ignoreCinematic;

    /// <summary>The player wants to know now.</summary>
    [NonSerialized]
    bool _isAskedFor;

    /// <summary>What has the screen and lets popups come over it all the same.</summary>
    [NonSerialized]
    PlayerHUD.WaitState? allowed;

    /// <summary>Some screens stop the world themselves, and it must not go on behind them.</summary>
    [NonSerialized]
    bool wasPaused;

    static bool IsTaken => Game.World.HUD.HasWaitState || (Game.World.cameraControl.Exists(out var camera) && camera.cinematicMode);

    bool MayShow => (IgnoresScreen || !IsTaken) && (_isAskedFor || (!IsPressing && (_ignoreCinematic || IsAtEase))) && !Game.World.HUD.m_Menu.Active && !Game.World.console.IsActive && !IsTooLate;

    /// <summary>Nobody is taught while an order is carried out, or in the middle of the enemies' turn.</summary>
    static bool IsAtEase => !Game.World.PlayerCharacter.Exists(out var player)
        || (!player.HasPath && !player.IsMoving && (!player.InBattle || Game.World.battle.IsOwnTurn(player)));

    /// <summary>The player is about to do something: what is being pressed would be lost.</summary>
    static bool IsPressing => Engine.Input.Touches.Count > 0 || Engine.Input.Held(KeyCode.MouseRight) || InputManager.GetKey(InputManager.GamepadAction.A);

    /// <summary>The dead learn nothing more.</summary>
    static bool IsTooLate => Game.World.PlayerCharacter.Exists(out var player) && player.IsDead;

    /// <summary>A level that loads, or the player's end, is not to be stopped by a popup.</summary>
    bool IgnoresScreen => _ignoreCinematic && (Game.World.HUD.CurrentWaitState is not { } now || ReferenceEquals(now, allowed));

    void ShowPopup()
    {
        _elementPool ??= new(ElementFactory);
        if (_showing is not null)
            return;
        var config = _popupQueue.Peek();
        (_onFinished, _onShow) = (config.OnFinished, config.OnShow);
        (_currentIdx, _autoclose, _isAskedFor) = (config.AutoShow ? 0 : -1, config.AutoClose, !config.AutoShow);
        _defaultMessage = Explain(config.MessageKey);
        if (_autoclose && !config.Items.Exists(static x => Alive(x)))
            Open(config.Items);
        else
            _showing = StartRoutine(Come(config.Items));
    }

    IEnumerator<Wait> Come(List<ITutorialItem?> items)
    {
        bool mayShow;
        do
        {
            mayShow = MayShow && !IsCovered(items);
            // A sheet that stops the world wants its hints all the same, so only the menu holds this clock.
            for (var waited = 0f; waited < WaitSeconds; waited += mayShow ? Time.RealDelta : Time.Delta)
            {
                // Whoever has the screen until then needs the pointer.
                _inputBlocker.SetActive(mayShow && (_isAskedFor || items.Exists(IsSeen)));
                yield return Wait.NextFrame;
                mayShow = MayShow && !IsCovered(items);
            }
            yield return Wait.FrameEnd;
        }
        while (!mayShow || !MayShow);
        _showing = null;
        _inputBlocker.SetActive(false);
        Open(items);
    }

    /// <summary>A window lies over all that is to be explained, and will be closed.</summary>
    bool IsCovered(List<ITutorialItem?> items) => Game.World.HUD.m_Canvas.Enabled && !items.Exists(x => IsSeen(x) && !IsOwn(x));

    /// <summary>Such a card tells of play itself, and would stand over any window.</summary>
    bool IsOwn(ITutorialItem? item) => item is TutorialUIItem card && card.SceneObject.IsBelow(SceneObject);

    static bool IsSeen(ITutorialItem? item) => Alive(item) && item.CheckVisibility();

    void Open(List<ITutorialItem?> items)
    {
        _onShow?.Invoke();
        if (_autoclose && (!items.Exists(IsSeen) || !_popupQueue.Peek().IsDue()))
        {
            Finish();
            return;
        }
        TutorialUIRectItem[] parts = _autoclose ? [.. items.OfType<TutorialUIRectItem>()] : [];
        Array.ForEach(parts, x => x.Appear());
        Game.World.HUD.Dialog.FinishAnswers();
        TakePictures();
        Array.ForEach(parts, x => x.Vanish());
        (_descriptionText.Text, _description.Alpha) = ("", 0);
        _inactiveContent.SetActive(false);
        _activeContent!.SetActive(true);
        wasPaused = Time.Scale == 0;
        Game.World.SetPaused(true);
        foreach (var item in items)
            AddElement(item);
        Game.World.HUD.SetCovered(true);
        if (_currentIdx >= 0 && _currentIdx < _elements.Count)
            Select(_elements[_currentIdx++]);
        else
            Select(null);
    }

    void AddElement(ITutorialItem? item)
    {
        if (!Alive(item))
        {
            Log.Error("Tutorial item is null");
            return;
        }
        if (!item.CheckVisibility())
            return;
        if (!_activeItems.TryAdd(item.Id, item))
        {
            Log.Error($"Tutorial item dublicate {item.Id}");
            return;
        }
        var element = _elementPool!.Get()!;
        element.SceneObject.LocalScale = Vector3.One;
        element.SceneObject.SetActive(true);
        item.Setup(_itemsContainer, element);
        _elements.Add(element);
        element.SceneObject.SiblingIndex = int.MaxValue;
        element.SceneObject.Name = "item_" + item.Id;
    }
}
