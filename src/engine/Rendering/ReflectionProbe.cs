namespace Zelk.Engine;

/// <summary>Marks a place whose surroundings shine in things near it. Surfaces take that from the sky here.</summary>
public sealed class ReflectionProbe : Component
{
    /// <summary>How often a new picture was asked for.</summary>
    [field: NonSerialized]
    public int Renders { get; private set; }

    public void Render() => Renders++;
}
