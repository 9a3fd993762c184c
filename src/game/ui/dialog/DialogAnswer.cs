namespace Zelk;

/// <summary>A button with which the player answers.</summary>
public sealed class DialogAnswer : Component
{
    FreezeStateButton button = null!;
    UiGroup group = null!;
    Label text = null!;

    /// <summary>Says the answer, as a click does.</summary>
    public void Choose() => button.Click();

    public void Select() => button.Select();

    internal void Show(string answer, Action chosen)
    {
        SceneObject.SetActive(true);
        text.Text = answer;
        button.OnClick.Add(chosen, this);
    }

    internal Tween FadeTo(float alpha, float seconds) => group.AlphaTo(alpha, seconds);

    /// <summary>From now on the answer is only seen.</summary>
    internal void Close() => button.OnClick.Clear();

    internal void Clear()
    {
        Close();
        button.UnlockState();
        // What was chosen in a talk that has been broken off leads nowhere.
        Tweens.StopAll(group);
        (text.Text, group.Alpha) = ("", 0);
        SceneObject.SetActive(false);
    }
}
