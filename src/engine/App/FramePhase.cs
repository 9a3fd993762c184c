namespace Zelk.Engine;

/// <summary>The order of one frame.</summary>
public enum FramePhase
{
    /// <summary>Devices are read, then pointer and key events reach the interface.</summary>
    Input,
    Assets,
    Starts,
    Physics,
    Steps,
    Routines,
    Tweens,

    /// <summary>Poses and clip events.</summary>
    Animation,
    AfterSteps,
    Sound,
    Layout,
    Draw,
    FrameEnd,
    Destructions,
    SceneSwitch,
}
