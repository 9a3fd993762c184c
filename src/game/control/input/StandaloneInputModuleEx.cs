namespace Zelk;

/// <summary>What the interface knows of its pointers.</summary>
public static class StandaloneInputModuleEx
{
    /// <summary>The last event of a pointer, or none.</summary>
    public static PointerEvent? GetLastPointer(int pointerId) => Ui.LastEvent(pointerId);
}
