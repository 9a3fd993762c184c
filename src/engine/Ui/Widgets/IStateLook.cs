namespace Zelk.Engine;

/// <summary>Changes with the state of the control around it.</summary>
public interface IStateLook
{
    void Show(FrameState state, float seconds);
}
