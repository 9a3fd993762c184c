namespace Zelk;

/// <summary>A button with which the player answers.</summary>
public sealed class DialogAnswer : Component
{
    FreezeStateButton button = null!;
    UiGroup group = null!;
    Label text = null!;

    /// <summary>What the answer takes, such as a skill; at its right end.</summary>
    SceneObject test = null!;

    /// <summary>Shines under the pointer, which never leaves an answer that vanishes below it.</summary>
    SceneObject? light;

    /// <summary>Says the answer, as a click does.</summary>
    public void Choose() => button.Click();

    internal void Show(string answer, Action chosen)
    {
        SceneObject.SetActive(true);
        var (mark, words) = SplitMark(answer);
        text.Text = words;
        test.SetActive(mark.Length > 0);
        test.GetInChildren<Label>(inactiveToo: true)!.Text = mark;
        button.OnClick.Add(chosen, this);
    }

    internal Tween FadeTo(float alpha, float seconds) => group.AlphaTo(alpha, seconds);

    internal void Appear()
    {
        Tweens.StopAll(group);
        group.Alpha = 1;
    }

    /// <summary>From now on the answer is only seen.</summary>
    internal void Close() => button.OnClick.Clear();

    internal void Clear()
    {
        Close();
        if (light != null)
            light.SetActive(false);
        button.UnlockState();
        // What was chosen in a talk that has been broken off leads nowhere.
        Tweens.StopAll(group);
        (text.Text, group.Alpha) = ("", 0);
        SceneObject.SetActive(false);
    }

    /// <summary>Writers put a mark in brackets first, which <see cref="GameUtils.ToStyleText"/> has made bold and coloured.</summary>
    static (string Mark, string Words) SplitMark(string answer)
    {
        const string Begin = "<b><color=", End = "]</color></b>";
        var end = answer.StartsWith(Begin, StringComparison.Ordinal) ? answer.IndexOf(End, StringComparison.Ordinal) : -1;
        return end < 0 ? ("", answer) : (answer[..end].Replace("[", "", StringComparison.Ordinal) + End[1..], answer[(end + End.Length)..].Trim());
    }
}
