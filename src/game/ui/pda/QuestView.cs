namespace Zelk;

/// <summary>One quest of the journal.</summary>
public sealed class QuestView : Component
{
    LocText _text = null!;

    public void SetText(string text) => _text.SetTextValues(text);
}
