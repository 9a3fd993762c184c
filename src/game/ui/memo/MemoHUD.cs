/*
 * Cuts text into pages and shows them on one sheet or, from two pages on, on a spread. Show
 * empties the paper before opening it, so SetText and AddImage have to follow it. SetText fills
 * the page list, and Next and Prev move the index of the left page through it; both paths end in
 * Refresh, which writes the labels. Close undoes the blur and the canvas entry only if Show made
 * them.
 */
using static Zelk.UI.Utils.CanvasesSwitcher;

namespace Zelk;

/// <summary>A paper to read. A text too long for one sheet lies open like a notebook, two pages side by side.</summary>
public sealed class MemoHUD : Component
{
    [NonSerialized]
    int _currentPage;

    Label m_Text = null!;
    Label m_TextA = null!;
    Label m_TextB = null!;
    Picture m_Image = null!;

    /// <summary>Stands under the right page.</summary>
    Label m_CountTextA = null!;

    /// <summary>Stands under the left page.</summary>
    Label m_CountTextB = null!;

    SceneObject m_View = null!;
    SceneObject m_ViewAB = null!;
    AudioClipRef[] _paperPagingSounds = [];

    [NonSerialized]
    bool _isInMemo;

    /// <summary>Opened over a screen, which holds the world back already.</summary>
    [NonSerialized]
    bool _isInUI;

    readonly List<string> _pages = [];

    public bool IsShown => SceneObject.Active;

    public bool InMemo => _isInMemo;

    public int PagesCount => _pages.Count;

    public bool SingleMode => PagesCount < 2;

    public int CountPageView => SingleMode ? 1 : 2;

    public void Show()
    {
        var hud = Game.World.HUD;
        // Asked only while closed: once the paper is open, its own entry may be on top and would
        // pass for a screen beneath.
        if (!IsShown)
            _isInUI = hud.GetCanvasesStackedSwitcher.Top() == CanvasKind.UI;
        var covers = !IsShown && !_isInUI;
        _isInMemo = true;
        Clean();
        SceneObject.SetActive(true);
        if (!covers)
            return;
        hud.SetBlur(true, Close, true);
        hud.GetCanvasesStackedSwitcher.Push(CanvasKind.UI);
    }

    public void Begin() => Show();

    public void Close()
    {
        if (!IsShown)
            return;
        _isInMemo = false;
        Clean();
        SceneObject.SetActive(false);
        // The screen beneath still needs its blur and its canvas entry, so both stay.
        if (_isInUI)
            return;
        var hud = Game.World.HUD;
        hud.GetCanvasesStackedSwitcher.Pop(CanvasKind.UI);
        hud.SetBlur(false, null, true);
    }

    public void Hide() => Close();

    public void End() => Close();

    /// <summary>Adds the pages of a text to those that are there.</summary>
    public void SetText(string text)
    {
        m_Text.Text = text;
        var pages = m_Text.Pages(m_Text.Rect.Size);
        // The single sheet serves only as a measure here; a text that overflows it is cut again to
        // the size of a notebook page.
        if (pages.Count > 1)
        {
            m_TextA.Text = text;
            pages = m_TextA.Pages(m_TextA.Rect.Size);
        }
        var open = new OpenTags();
        // The last index is inclusive, hence the + 1. Tags still open at a cut are repeated at the
        // start of the next page.
        foreach (var (first, last) in pages)
            _pages.Add(open.Continue(text[first..(last + 1)].Trim('\n')));
        Refresh();
    }

    public void AddImage(Sprite? sprite)
    {
        m_Image.Enabled = true;
        m_Image.Sprite = sprite;
        m_View.SetActive(false);
        m_ViewAB.SetActive(false);
    }

    public void Next()
    {
        // With five pages the left one goes 0, 2, 4 and stops, since 4 + 2 is not below 5.
        if (_currentPage + CountPageView < PagesCount)
            Turn(_currentPage + CountPageView);
    }

    public void Prev() => Turn(Math.Max(_currentPage - CountPageView, 0));

    void Turn(int to)
    {
        // Prev on the first spread ends here, without a sound.
        if (to == _currentPage)
            return;
        _currentPage = to;
        Refresh();
        Game.World.HUD.PlayRandomUISound(_paperPagingSounds);
    }

    void Clean()
    {
        _pages.Clear();
        m_Text.Text = m_TextA.Text = m_TextB.Text = "";
        m_Image.Enabled = false;
        m_Image.Sprite = null;
        _currentPage = 0;
    }

    void Refresh()
    {
        // A paper shows its picture or its words, whichever came last.
        m_Image.Enabled = false;
        m_View.SetActive(SingleMode);
        m_ViewAB.SetActive(!SingleMode);
        if (SingleMode)
        {
            m_Text.Text = PagesCount == 0 ? "" : _pages[0];
            return;
        }
        // An odd count leaves the last right page blank and without a number: at index 4 of five,
        // only 5/5 is seen.
        var hasRight = _currentPage + 1 < PagesCount;
        m_TextA.Text = _pages[_currentPage];
        m_TextB.Text = hasRight ? _pages[_currentPage + 1] : "";
        m_CountTextB.Text = $"{_currentPage + 1}/{PagesCount}";
        m_CountTextA.Text = $"{_currentPage + 2}/{PagesCount}";
        m_TextB.Enabled = m_CountTextA.Enabled = hasRight;
    }
}
