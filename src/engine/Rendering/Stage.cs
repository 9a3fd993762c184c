namespace Zelk.Engine;

/// <summary>All that could be seen at the moment: what is active, in the order in which it came.</summary>
public sealed class Stage : Service
{
    public List<Renderer> Renderers { get; } = [];

    public List<Light> Lights { get; } = [];

    public List<Camera> Cameras { get; } = [];
}
