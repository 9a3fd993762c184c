/*
 * Rebuilds the journal page from nothing whenever the quests or the filter have to be shown anew.
 * QuestsInvalidate empties the page, adds the filter menu for keyboard and mouse, then adds lines
 * through AddQuest, which leaves out hidden ones. Tags have no store of their own: they are read
 * from the brackets in the localized text. A filter button changes questFilter and calls
 * QuestsInvalidate, which makes the buttons anew as well.
 */
using System.Text;

namespace Zelk;

/// <summary>The list of quests: first what is to be done, then what is done, struck out.</summary>
public sealed partial class PdaHUD
{
    /// <summary>
    /// A combining stroke, drawn across the character before it.
    /// </summary>
    const char StrikeMark = '\u0336';

    /// <summary>Tags whose quests are hidden.</summary>
    readonly List<string> questFilter = [];

    public enum FilterCase
    {
        Clear,
        All,
        ByTag,
    }

    /// <summary>
    /// Finished text turns grey as a whole. In other text, what stands in brackets becomes coloured
    /// and bold, while the brackets themselves stay outside the markup.
    /// </summary>
    public static string StyleQuestString(string str, bool done) => done
        ? $"<color=#808080>{str}</color>"
        : str.Replace("[", "[<color=#90C723ff>" + Localization.TagBeginBold, StringComparison.Ordinal)
            .Replace("]", Localization.TagEndBold + "</color>]", StringComparison.Ordinal);

    public static string StrikeString(string text)
    {
        var struck = new StringBuilder(text.Length * 2);
        // Goes by runes, not chars, so that a mark never lands between the two halves of a
        // surrogate pair.
        foreach (var rune in text.EnumerateRunes())
            struck.Append(rune).Append(StrikeMark);
        return struck.ToString();
    }

    /// <summary>What a quest's text has in brackets, with them; empty without.</summary>
    public static string GetQuestFilterTag(string quest)
    {
        // Looks at the first bracket of each kind. "Visit [Camp] today" has them at 6 and 11, and
        // the range 6..12 gives "[Camp]". A closing bracket ahead of the opening one is logged and
        // counts as no tag.
        var (open, close) = (quest.IndexOf('['), quest.IndexOf(']'));
        if (open < 0 || close < 0)
            return "";
        if (open < close)
            return quest[open..(close + 1)];
        Log.Error("Tag error:" + quest);
        return "";
    }

    /// <summary>
    /// Searches the whole text, ignoring case. Entries keep their brackets, so "[Camp]" doesn't
    /// hide a quest that merely mentions a camp.
    /// </summary>
    public bool HasQuestInFilter(string quest) => questFilter.Exists(x => quest.Contains(x, StringComparison.OrdinalIgnoreCase));

    public void OnClickQuestFilter(string tag)
    {
        // Remove tells whether the tag was hidden: if so, it now shows, otherwise it is added and
        // hidden.
        if (!questFilter.Remove(tag))
            questFilter.Add(tag);
        QuestsInvalidate();
    }

    /// <summary>Shows everything.</summary>
    public void ClearQuestFilter()
    {
        questFilter.Clear();
        QuestsInvalidate();
    }

    /// <summary>Hides every quest that has a tag.</summary>
    public void AllQuestFilter()
    {
        questFilter.Clear();
        questFilter.AddRange(CollectTags());
        QuestsInvalidate();
    }

    public void QuestsInvalidate()
    {
        // Takes the filter menu along, including the button whose click may have led here.
        m_QuestStatusContent.SceneObject.DestroyChildren();
        if (InputManager.InputType == InputType.KeyMouse)
            AddFilterMenu();
        // Two passes over the same quests keep active ones above finished ones, which run
        // backwards. A quest in another state gets no line.
        var quests = Game.World.quest.Quests;
        foreach (var (key, status) in quests)
            if (status == Quest.Status.Active)
                AddQuest(TextOf(key), done: false);
        foreach (var (key, status) in quests.Reverse())
            if (status == Quest.Status.Done)
                AddQuest(TextOf(key), done: true);
    }

    static string TextOf(string key) => Localization.Localize("quests." + key);

    /// <summary>
    /// Reads the quests in any state. Tags that differ only in case count as one, in the spelling
    /// met first.
    /// </summary>
    static List<string> CollectTags()
    {
        var tags = new List<string>();
        foreach (var key in Game.World.quest.Quests.Keys)
            if (GetQuestFilterTag(TextOf(key)) is { Length: > 0 } tag && !tags.Contains(tag, StringComparer.OrdinalIgnoreCase))
                tags.Add(tag);
        return tags;
    }

    void AddQuest(string text, bool done)
    {
        // Tested on the plain text: strike marks between the letters would keep a tag from being
        // found.
        if (HasQuestInFilter(text))
            return;
        var line = m_QuestStatusTemplate.Instantiate(m_QuestStatusContent.SceneObject);
        // Struck before it is styled, or the marks would break up the colour markup.
        line.GetInChildren<Label>(inactiveToo: true)!.Text = StyleQuestString("• " + (done ? StrikeString(text) : text), done);
    }

    void AddFilterMenu()
    {
        var tags = CollectTags();
        tags.Sort(StringComparer.CurrentCulture);
        var menu = m_QuestFilterMenu.Instantiate(m_QuestStatusContent.SceneObject);
        // Labels and cases only seem crossed: "all" shows all quests by emptying the list of
        // hidden tags, "clear" clears the page of tagged ones by filling it.
        AddFilter(menu, Localization.Localize("pdamenu.questfilter.all"), FilterCase.Clear);
        AddFilter(menu, Localization.Localize("pdamenu.questfilter.clear"), FilterCase.All);
        foreach (var tag in tags)
            AddFilter(menu, tag, FilterCase.ByTag);
    }

    /// <summary>
    /// For ByTag the label is also the key: the same text is shown, looked up in questFilter and
    /// passed on by the click.
    /// </summary>
    void AddFilter(SceneObject menu, string label, FilterCase filter)
    {
        var made = (filter == FilterCase.ByTag ? m_QuestFilterTemplate : m_QuestFilterBtnTemplate).Instantiate(menu);
        made.GetInChildren<Label>(inactiveToo: true)!.Text = StyleQuestString(label, false);
        var button = made.Get<Button>()!;
        // A hidden tag's button is dimmed, to 0.5 or 0.6 under the pointer, instead of 1 and 0.9.
        var hidden = questFilter.Contains(label);
        var colors = button.Colors;
        button.Colors = colors with { Normal = colors.Normal.WithAlpha(hidden ? 0.5f : 1), Highlighted = colors.Highlighted.WithAlpha(hidden ? 0.6f : 0.9f) };
        button.OnClick.Add(
            filter switch
            {
                FilterCase.Clear => ClearQuestFilter,
                FilterCase.All => AllQuestFilter,
                _ => () => OnClickQuestFilter(label),
            },
            this);
    }
}
