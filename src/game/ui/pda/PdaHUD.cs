/*
 * Opens and closes the PDA and switches between its map, quest and alarm pages. Show activates the
 * window, fills the quest list and picks a page; OnDisable notes which page was open, so that a
 * forced Show can return to it. Tab and page are switched by separate methods, so Show calls both.
 * While the window is open, OnStep keeps the date line up to date.
 */
namespace Zelk;

/// <summary>The instrument with the player's map, journal and alarm clock.</summary>
public sealed partial class PdaHUD : Component
{
    const int TabSound = 3;

    SceneObject m_MapObject = null!;
    SceneObject m_QuestObject = null!;
    SceneObject m_AlarmObject = null!;
    RectNode m_QuestStatusContent = null!;
    Template m_QuestStatusTemplate = null!;
    Template m_QuestFilterTemplate = null!;
    Template m_QuestFilterBtnTemplate = null!;
    Template m_QuestFilterMenu = null!;
    Toggle m_Tab = null!;
    Toggle m_TabAlarm = null!;
    Toggle m_TabMap = null!;
    Label m_DataTime = null!;
    AudioClip? _soundOpen;
    AudioClip? _soundClose;

    /// <summary>
    /// Written by OnDisable, then read and cleared by Show, as are the two below.
    /// </summary>
    [NonSerialized]
    bool isMapActiveOnClose;

    [NonSerialized]
    bool isQuestActiveOnClose;

    [NonSerialized]
    bool isAlarmActiveOnClose;

    [NonSerialized]
    long _shownMinute = -1;

    public EventList<string> MapClick { get; private set; } = new();

    static PlayerHUD HUD => Game.World.HUD;

    public bool IsShown() => SceneObject.Active;

    public bool IsActiveMapTab() => m_MapObject.Active;

    /// <param name="forceRefresh">Opens whatever the player is doing, on the page that was open last.</param>
    public void Show(bool forceRefresh)
    {
        // Unless forced, opening needs a player whose input isn't locked. A missing player fails
        // the pattern too, and WaitInput is asked only after that test has passed.
        if (!forceRefresh && (Game.World.Player is not { LockInput: false } || !Game.World.WaitInput(true)))
            return;
        SceneObject.SetActive(true);
        QuestsInvalidate();
        // An unforced opening goes to the quests. A forced one prefers the map, then the quests,
        // then the alarm; with nothing noted, the pages stay as they are.
        if (!forceRefresh || (isQuestActiveOnClose && !isMapActiveOnClose))
        {
            ShowQuestTab();
            ShowQuest();
        }
        else if (isMapActiveOnClose)
        {
            ShowMapTab();
            ShowMap();
        }
        else if (isAlarmActiveOnClose)
        {
            ShowAlarmTab();
            ShowAlarm();
        }
        isMapActiveOnClose = isQuestActiveOnClose = isAlarmActiveOnClose = false;
        HUD.PlayUISound(_soundOpen);
    }

    /// <summary>
    /// Only deactivates; noting the page, emptying the list and the closing sound are left to
    /// OnDisable.
    /// </summary>
    public void Close() => SceneObject.SetActive(false);

    public void Hide() => Close();

    public void ShowMap() => ShowPage(m_MapObject);

    public void ShowQuest() => ShowPage(m_QuestObject);

    public void ShowAlarm() => ShowPage(m_AlarmObject);

    public void ShowMapTab() => m_TabMap.IsOn = true;

    public void ShowQuestTab() => m_Tab.IsOn = true;

    public void ShowAlarmTab() => m_TabAlarm.IsOn = true;

    public void PlayTabSound() => HUD.PlayUISound(HUD.GetButtonSound(TabSound).m_AudioDown);

    public void OnWorldMapClick(SceneObject go) => MapClick.Raise(go.Name);

    protected override void OnStep()
    {
        // Runs on each step, so the text is made anew only when the minute has changed.
        var minute = Game.World.worldTime.Time / WorldTime.MinuteInMs;
        if (minute == _shownMinute)
            return;
        _shownMinute = minute;
        m_DataTime.Text = Game.World.GetDate();
    }

    /// <summary>Whoever shuts the window, a key, a button or a click beside it.</summary>
    protected override void OnDisable()
    {
        (isMapActiveOnClose, isQuestActiveOnClose, isAlarmActiveOnClose) = (m_MapObject.Active, m_QuestObject.Active, m_AlarmObject.Active);
        // The lines needn't outlive the window, since Show builds them again.
        m_QuestStatusContent.SceneObject.DestroyChildren();
        // Makes the first step after reopening write the date, even within the same minute.
        _shownMinute = -1;
        if (HUD != null)
            HUD.PlayUISound(_soundClose);
    }

    /// <summary>
    /// Expects one of the three pages and leaves just that one active; another object would hide
    /// them all.
    /// </summary>
    void ShowPage(SceneObject page)
    {
        m_MapObject.SetActive(page == m_MapObject);
        m_QuestObject.SetActive(page == m_QuestObject);
        m_AlarmObject.SetActive(page == m_AlarmObject);
    }
}
