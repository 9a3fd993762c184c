namespace Zelk.Engine;

/// <summary>A line of text being typed: where the caret stands, what is selected, and what may be entered.</summary>
sealed class TextEdit
{
    public string Text { get; private set; } = "";

    /// <summary>The end of the selection that moves.</summary>
    public int Caret { get; private set; }

    /// <summary>The end of the selection that stays.</summary>
    public int Anchor { get; private set; }

    public bool HasSelection => Caret != Anchor;

    public int First => Math.Min(Caret, Anchor);

    public int Last => Math.Max(Caret, Anchor);

    public string Selected => Text[First..Last];

    public void Set(string text)
    {
        Text = text;
        Caret = Math.Min(Caret, text.Length);
        Anchor = Math.Min(Anchor, text.Length);
    }

    public void Select(int anchor, int caret)
    {
        Anchor = Math.Clamp(anchor, 0, Text.Length);
        Caret = Math.Clamp(caret, 0, Text.Length);
    }

    public void Move(int to, bool keepAnchor)
    {
        Caret = Math.Clamp(to, 0, Text.Length);
        if (!keepAnchor)
            Anchor = Caret;
    }

    /// <summary>One character, or a whole word, to the left (-1) or the right (1).</summary>
    public void Step(int way, bool word, bool keepAnchor)
    {
        if (HasSelection && !keepAnchor && !word)
            Move(way < 0 ? First : Last, false);
        else
            Move(Next(way, word), keepAnchor);
    }

    /// <summary>Replaces the selection.</summary>
    public void Insert(string text)
    {
        var at = First;
        Text = string.Concat(Text.AsSpan(0, at), text, Text.AsSpan(Last));
        Caret = Anchor = at + text.Length;
    }

    /// <summary>Removes the selection, or what one step to that side passes over.</summary>
    public void Erase(int way, bool word)
    {
        if (!HasSelection)
            Caret = Next(way, word);
        Insert("");
    }

    int Next(int way, bool word)
    {
        var at = Caret;
        if (!word)
            return Math.Clamp(at + (way * PairLength(at, way)), 0, Text.Length);
        while (Inside(at, way) && !IsWord(at, way))
            at += way;
        while (Inside(at, way) && IsWord(at, way))
            at += way;
        return at;
    }

    // Rare characters take two places, which must stay together.
    int PairLength(int at, int way)
    {
        var (high, low) = way > 0 ? (at, at + 1) : (at - 2, at - 1);
        return high >= 0 && low < Text.Length && char.IsSurrogatePair(Text[high], Text[low]) ? 2 : 1;
    }

    bool Inside(int at, int way) => way > 0 ? at < Text.Length : at > 0;

    bool IsWord(int at, int way) => char.IsLetterOrDigit(Text[way > 0 ? at : at - 1]);
}
