namespace Zelk.Utils;

/// <summary>Callbacks that a template binds, which take a scene object.</summary>
public sealed class ObjectEvent : EventList<SceneObject>;
