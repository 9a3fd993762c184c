using Zelk.Common;

namespace Zelk;

/// <summary>
/// Explains the game over a still picture of it. Popups wait in a queue and come one at a time, each either leading
/// from one highlighted thing to the next, or showing all of them for the player to pick from.
/// </summary>
public sealed partial class TutorialOverlay : Component
{
    const string Texts = "mobile.tutorial.";
    const string PadTexts = "mobile.tutorial_pad.";
    const string NextKey = "mobile.hints.next";
    const string CountKey = "mobile.hints.count";

    /// <summary>Within these a second tap belongs to the first.</summary>
    const double TapSeconds = 0.5;

    readonly List<TutorialElement> _elements = [];
    readonly Dictionary<string, ITutorialItem> _activeItems = [];
    readonly Queue<Config> _popupQueue = [];

    /// <summary>The popup; none where the interface has no template.</summary>
    SceneObject? _activeContent;

    /// <summary>What is there without one: the button that asks for hints.</summary>
    SceneObject _inactiveContent = null!;

    RectNode _itemsContainer = null!;

    /// <summary>Where things come to be explained.</summary>
    RectNode _selectedTarget = null!;

    /// <summary>The same for whole lists and grids, which need nearly all of the screen to be read.</summary>
    RectNode? _largeTarget;

    Template _elementTemplate = null!;

    /// <summary>Hints for one situation each, which are switched on for it. What is pointed out of them moves to the popup.</summary>
    SceneObject[] _additionalUI = [];

    [NonSerialized]
    ObjectPool<TutorialElement>? _elementPool;

    [NonSerialized]
    TutorialElement? _selection;

    /// <summary>The next one to explain; -1 when the player picks.</summary>
    [NonSerialized]
    int _currentIdx = -1;

    [NonSerialized]
    bool _autoclose;

    [NonSerialized]
    Action? _onFinished;

    [NonSerialized]
    Action? _onShow;

    /// <summary>When the last popup was closed.</summary>
    [NonSerialized]
    double closedAt = double.NegativeInfinity;

    /// <summary>A popup is up, or about to come.</summary>
    public new bool IsActive => _showing is not null || IsShown;

    public bool IsShown => _activeContent != null && _activeContent.Active;

    /// <summary>No popup is up, nor was one just now.</summary>
    public bool TakesQuestions => !IsShown && Time.RealNow - closedAt >= TapSeconds;

    public void Show(Config config)
    {
        if (_activeContent == null)
            return;
        _popupQueue.Enqueue(config);
        if (_popupQueue.Count == 1)
            ShowPopup();
    }

    /// <summary>Ends the popup, whether or not all was said.</summary>
    public void Hide()
    {
        if (!IsShown)
            return;
        if (_currentIdx > 0)
            Game.World.SendAnalyticEvent("tutorial_hints_canceled", new() { ["hint_id"] = _elements[_currentIdx - 1].Id }, true, true, false);
        Select(null);
        lastText?.Finish(withCalls: false);
        _animSequence = lastText = null;
        Clear();
        _activeContent!.SetActive(false);
        closedAt = Time.RealNow;
        ForgetPictures();
        Game.World.HUD.SetCovered(false);
        Game.World.SetPaused(wasPaused);
        Finish();
    }

    /// <summary>Makes way for the next popup.</summary>
    void Finish()
    {
        _onFinished?.Invoke();
        _onFinished = _onShow = null;
        _popupQueue.Dequeue();
        SetupButton();
        if (_popupQueue.Count > 0)
            ShowPopup();
    }

    /// <summary>Drops all that waits, and tells nobody that it is over.</summary>
    public void Forget()
    {
        _showing?.Stop();
        _showing = null;
        _popupQueue.Clear();
        (_onFinished, _onShow) = (null, null);
        if (_activeContent == null)
            return;
        _inputBlocker.SetActive(false);
        foreach (var hints in _additionalUI)
            hints.SetActive(false);
    }

    /// <summary>Lets popups come although the camera is led, or something else has the screen.</summary>
    public void SetCinematic(bool flag)
    {
        (_ignoreCinematic, allowed) = (flag, flag ? Game.World.HUD.CurrentWaitState : null);
        if (Game.World.cameraControl.Exists(out var camera))
            camera.cinematicMode = flag;
    }

    /// <summary>Hints can be asked for whenever the player plays.</summary>
    public void SetupButton()
    {
        var world = Game.World;
        if (_activeContent != null)
            _inactiveContent.SetActive(!IsShown && !world.HUD.m_Menu.Active && !world.IsMainMenuMode && !world.IsLevelLoading && !IsTaken);
    }

    public SceneObject? GetAdditionalUI(string name) => Array.Find(_additionalUI, x => x.Name == name);

    /// <summary>Switches one layer of hints, whose items can be pointed out from then on.</summary>
    public void SetHints(string layer, bool on)
    {
        if (GetAdditionalUI(layer).Exists(out var hints))
            hints.SetActive(on);
    }

    /// <summary>The last taken of several things that others hang on goes back first.</summary>
    void Clear()
    {
        for (var i = _elements.Count - 1; i >= 0; i--)
            _elements[i].Release();
        _elements.Clear();
        _elementPool!.ReleaseAll();
        _activeItems.Clear();
    }

    TutorialElement ElementFactory()
    {
        var made = _elementTemplate.Instantiate(_itemsContainer.SceneObject);
        made.LocalScale = System.Numerics.Vector3.One;
        return made.Get<TutorialElement>()!;
    }
}
