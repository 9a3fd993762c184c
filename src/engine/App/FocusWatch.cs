namespace Zelk.Engine;

/// <summary>Tells components when the window gains or loses the focus.</summary>
sealed class FocusWatch : Service
{
    bool focused = true;

    protected override void OnBegin() => App.Frame.Add(FramePhase.Input, Look);

    void Look()
    {
        if (App.Host.Focused == focused)
            return;
        focused = App.Host.Focused;
        foreach (var component in App.Scene.FindAll<Component>())
            Lifecycle.TellFocus(component, focused);
    }
}
