using System.Text;

namespace Zelk.Engine;

public partial class InputField
{
    static bool Control => Input.Held(KeyCode.LeftControl) || Input.Held(KeyCode.RightControl);

    static bool Ends(KeyCode key) => key is KeyCode.Return or KeyCode.KeypadEnter;

    static bool Shift => Input.Held(KeyCode.LeftShift) || Input.Held(KeyCode.RightShift);

    protected internal override void OnStep()
    {
        // The key that opened the field is none of its text.
        if (!IsTyping || typingSince == Time.Frame)
            return;
        var source = Input.Source;
        var (keys, at) = (source.Strokes, 0);
        while (at < keys.Count && !Ends(keys[at]))
            strokes.Enqueue(new KeyStroke(keys[at++]));
        // Letters are told apart from the keys. Those of the same frame were typed before Return.
        foreach (var rune in source.Typed.EnumerateRunes())
            strokes.Enqueue(new KeyStroke(KeyCode.None, rune.ToString()));
        while (at < keys.Count)
            strokes.Enqueue(new KeyStroke(keys[at++]));
        HandleKeys(strokes);
        strokes.Clear();
        KeepCaretInView();
    }

    /// <summary>All strokes of the frame, in order; there may be none. Override it for a field with rules of its own.</summary>
    protected virtual void HandleKeys(Queue<KeyStroke> queue)
    {
        while (IsTyping && queue.TryDequeue(out var stroke))
            if (!Handle(stroke))
                Deactivate();
    }

    /// <summary>What a field usually does with a stroke; false when that ends the typing.</summary>
    protected bool Handle(KeyStroke stroke)
    {
        ShowCaret();
        if (stroke.Typed.Length > 0)
        {
            if (!Control)
                Enter(stroke.Typed);
            return true;
        }
        switch (stroke.Key)
        {
            case var key when Ends(key):
                return false;
            case KeyCode.Escape:
                Text = textBefore;
                return false;
            case KeyCode.LeftArrow:
                edit.Step(-1, Control, Shift);
                break;
            case KeyCode.RightArrow:
                edit.Step(1, Control, Shift);
                break;
            case KeyCode.Home:
                edit.Move(0, Shift);
                break;
            case KeyCode.End:
                edit.Move(text.Length, Shift);
                break;
            case KeyCode.Backspace:
                Change(() => edit.Erase(-1, Control));
                break;
            case KeyCode.Delete:
                Change(() => edit.Erase(1, Control));
                break;
            case KeyCode.A or KeyCode.C or KeyCode.X or KeyCode.V when Control:
                HandleClipboard(stroke.Key);
                break;
        }
        return true;
    }

    /// <summary>Puts characters in place of the selection, as far as the field takes them.</summary>
    protected void Enter(string typed)
    {
        var taken = new StringBuilder();
        foreach (var rune in typed.EnumerateRunes())
            if (!Rune.IsControl(rune) && (!DigitsOnly || rune.Value is >= '0' and <= '9'))
                taken.Append(rune);
        var room = Limit > 0 ? Limit - (text.Length - (edit.Last - edit.First)) : int.MaxValue;
        if (taken.Length > room)
            taken.Length = Math.Max(0, room);
        if (taken.Length > 0)
            Change(() => edit.Insert(taken.ToString()));
    }

    void HandleClipboard(KeyCode key)
    {
        var host = App.Current.Host;
        if (key == KeyCode.A)
            SelectAll();
        else if (key == KeyCode.V)
            Enter(host.Clipboard);
        else if (edit.HasSelection)
        {
            host.Clipboard = edit.Selected;
            if (key == KeyCode.X)
                Change(() => edit.Erase(-1, false));
        }
    }

    void Change(Action change)
    {
        change();
        if (text == edit.Text)
            return;
        text = edit.Text;
        ShowText();
        OnChanged.Raise(text);
    }
}
