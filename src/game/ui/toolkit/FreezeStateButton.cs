namespace Zelk;

/// <summary>A button that looks pressed from the first press on, until it is unlocked.</summary>
public sealed class FreezeStateButton : Button
{
    [NonSerialized]
    FrameState lastState;

    public void UnlockState() => lastState = FrameState.Normal;

    protected override void ShowState(FrameState state, bool instant)
    {
        if (state != FrameState.Highlighted && lastState != FrameState.Pressed)
            base.ShowState(state, instant);
        lastState = state;
    }
}
