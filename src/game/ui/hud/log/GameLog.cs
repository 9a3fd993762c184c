using System.Numerics;

namespace Zelk;

/// <summary>The messages to the player: the last one for a moment, or a list of those before.</summary>
public sealed partial class GameLog : Component
{
    const int MostLines = 30;
    const float SlideSeconds = 0.2f;
    const int SwitchSound = 3;

    readonly List<string> lines = [];

    /// <summary>Waits for the single line; the same text only once.</summary>
    readonly Queue<string> _logQueue = new();

    /// <summary>Holds the lines of the list, one below the other.</summary>
    SceneObject? mView;

    ScrollView mScroll = null!;

    /// <summary>Another typeface than the usual one.</summary>
    string LogFont = "";

    int _fontSize = 24;

    /// <summary>How far up the list waits while it is shut.</summary>
    float _maxHeight;

    SceneObject _arrowImage = null!;

    /// <summary>Catches the pointer over the open list.</summary>
    SceneObject _onClickTrigger = null!;

    Label _oneLineLog = null!;

    /// <summary>The single line with its plate.</summary>
    UiGroup _oneLineView = null!;

    UiGroup _logView = null!;
    RectNode _rootView = null!;

    [NonSerialized]
    bool _isExpanded;

    [NonSerialized]
    ScrollBar? _verticalScrollbar;

    public IReadOnlyList<string> Lines => lines;

    /// <summary>How many messages there were, also those that are gone from the list.</summary>
    [field: NonSerialized]
    public int Written { get; private set; }

    public bool IsExpanded => _isExpanded;

    /// <summary>What is seen of it: the list, the single line, or nothing.</summary>
    public RectNode? Seen => mView == null ? null : _isExpanded ? _rootView : _oneLineView.SceneObject.Active ? RectNode.Of(_oneLineView.SceneObject) : null;

    /// <summary>The button that opens and folds it.</summary>
    internal SceneObject? Switch => _arrowImage.Parent;

    bool IsAtEnd => mScroll.VerticalPosition < 0.01f || mScroll.Content!.Size.Y <= mScroll.ViewPort!.Size.Y;

    public void Log(string log)
    {
        if (lines.Count > MostLines)
            lines.RemoveAt(0);
        lines.Add(log);
        Written++;
        if (mView == null)
            return;
        if (!_isExpanded)
        {
            if (!_oneLineView.SceneObject.Active)
                ShowOneLineLog(log);
            else if (!_logQueue.Contains(log))
                _logQueue.Enqueue(log);
        }
        var showsEnd = !_isExpanded || IsAtEnd;
        AddLine(mView, log);
        // Whoever reads further up is left there.
        if (showsEnd)
            mScroll.VerticalPosition = 0;
    }

    public void Clear()
    {
        lines.Clear();
        if (mView == null)
            return;
        foreach (var line in mView.Children.ToArray())
            line.DestroyNow();
        mScroll.RelativePosition = Vector2.Zero;
        HideOneLine();
    }

    public void SwitchDropdownState()
    {
        SetExpanded(!_isExpanded);
        var hud = Game.World.HUD;
        hud.PlayUISound(hud.GetButtonSound(SwitchSound).m_AudioDown);
    }

    /// <summary>The list lies over what there is to see.</summary>
    public void Fold()
    {
        if (_isExpanded)
            SetExpanded(false);
    }

    public void SetExpanded(bool expanded)
    {
        _isExpanded = expanded;
        if (mView == null)
            return;
        if (expanded)
            HideOneLine();
        _rootView.AnchoredTo(_rootView.AnchoredPosition with { Y = expanded ? 0 : _maxHeight }, SlideSeconds);
        _logView.AlphaTo(expanded ? 1 : 0, SlideSeconds);
        _arrowImage.LocalRotation = Rotations.Euler(0, 0, expanded ? 180 : 0);
        _onClickTrigger.SetActive(expanded);
        mScroll.VerticalBar = expanded ? _verticalScrollbar : null;
        // The newest are last.
        mScroll.VerticalPosition = 0;
    }

    protected override void OnStart()
    {
        if (mView == null)
            return;
        _verticalScrollbar = mScroll.VerticalBar;
        Clear();
        SetExpanded(false);
    }

    void AddLine(SceneObject view, string log)
    {
        if (view.Children.Count > MostLines)
            view.Children[0].DestroyNow();
        var line = new SceneObject("log", view).Add<Label>();
        (line.Font, line.FontSize, line.Wrap, line.Text) = (LogFont, _fontSize, true, "• " + GameUtils.ToStyleText(log));
    }
}
