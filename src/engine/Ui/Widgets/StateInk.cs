namespace Zelk.Engine;

/// <summary>Colours its object's graphic as the theme writes on a frame in the state of the control around it.</summary>
public sealed class StateInk : Component, IStateLook
{
    public string Style { get; set; } = "Button";

    public void Show(FrameState state, float seconds)
    {
        if (SceneObject.Get<Graphic>() is { } graphic)
            graphic.FadeTint(Ui.Theme.Frame(Style)[state].Ink, seconds);
    }
}
