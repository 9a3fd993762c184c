namespace Zelk.Engine;

/// <summary>A scene on its way in the background.</summary>
public sealed class SceneLoad
{
    /// <summary>Off holds the new scene back although it is ready.</summary>
    public bool Activate { get; set; } = true;

    public float Progress { get; internal set; }

    /// <summary>The scene is there, or will never come: the log says why.</summary>
    public bool IsDone { get; internal set; }
}
