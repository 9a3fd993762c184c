namespace Zelk;

// What was said so far. Each new entry begins at the top of the view, so that readers never look for it.
public sealed partial class DialogHUD
{
    const string PartnerColor = "#f4cf8d";
    const string PlayerColor = "#b9d9a0";
    const float ScrollTime = 0.4f;

    /// <summary>Below the end, so that the view is there before the movement ends.</summary>
    const float ScrollTarget = -0.2f;

    ScrollView? _historyView;
    RectNode? _historyViewContent;
    Template? _historyViewItemTemplate;

    /// <summary>Entries that wait for the next frame; none while the window is closed.</summary>
    [NonSerialized]
    Queue<string>? _history;

    /// <summary>Blank space below the last entry.</summary>
    [NonSerialized]
    float _historyBottomPadding;

    public void AddToHistory(string answer)
    {
        AddPhraseToHistory(_phrase);
        AddAnswerToHistory(answer);
    }

    public void ToggleHistory()
    {
    }

    /// <summary>A phrase in brackets tells what happens instead of what is said.</summary>
    static string StylePhrase(string phrase) =>
        GameUtils.ToStyleText(StageDirections.IsWhole(phrase) ? StageDirections.Style(phrase) : phrase);

    static string Said(string name, string color, string text) => $"<b><color={color}>{name}:</color></b>\n{text}";

    void BeginHistory()
    {
        _history = new Queue<string>();
        _historyBottomPadding = 0;
        if (_historyViewContent != null)
            _historyViewContent.SetHeight(0);
    }

    void ForgetHistory()
    {
        _history = null;
        if (_historyViewContent != null)
            _historyViewContent.SceneObject.DestroyChildren();
    }

    void AddPhraseToHistory(string phrase)
    {
        if (phrase.Length == 0)
            return;
        var name = GetDialogName();
        _history?.Enqueue(phrase[0] == '[' ? StylePhrase(phrase)
            : name.Length == 0 || name == DIALOG_DEFAULT_NAME ? "- " + StylePhrase(phrase)
            : Said(name, PartnerColor, StylePhrase(phrase)));
    }

    void AddAnswerToHistory(string answer)
    {
        if (answer.Length > 0 && Game.World.PlayerCharacter.Exists(out var player))
            _history?.Enqueue(Said(player.GetShortName(), PlayerColor, answer));
    }

    void PlaceHistory()
    {
        if (_history is not { Count: > 0 } || _historyView == null || !_historyView.SceneObject.Active)
            return;
        // How high the view is depends on the answers below it.
        RectNode.Of(SceneObject)!.RebuildLayout();
        while (_history.TryDequeue(out var entry))
            PlaceEntry(entry);
        var view = _historyView;
        Tweens.To(view, nameof(ScrollView.VerticalPosition), () => view.VerticalPosition, x => view.VerticalPosition = MathF.Max(0, x), ScrollTarget, ScrollTime);
    }

    void PlaceEntry(string entry)
    {
        if (_historyViewContent == null || _historyViewItemTemplate == null)
            return;
        var content = _historyViewContent;
        var placed = _historyViewItemTemplate.Instantiate(content.SceneObject);
        placed.GetInChildren<Label>()!.Text = entry;
        content.RebuildLayout();
        var height = RectNode.Of(placed)!.Size.Y;
        var room = MathF.Max(height, RectNode.Of(_historyView!.SceneObject)!.Size.Y);
        content.SetHeight(content.Size.Y - _historyBottomPadding + room);
        _historyBottomPadding = room - height;
    }
}
