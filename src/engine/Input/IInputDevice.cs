namespace Zelk.Engine;

/// <summary>Where input comes from: the window's devices or a script.</summary>
public interface IInputDevice
{
    /// <summary>Once a frame. Keys and pointer keep their last state; the rest begins empty.</summary>
    void Read(InputState state);
}
