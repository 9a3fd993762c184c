namespace Zelk.Engine;

/// <summary>What a rectangle asks for along one axis.</summary>
public readonly record struct LayoutSize(float Min, float Preferred, float Flexible = 0)
{
    public static LayoutSize Fixed(float size) => new(size, size);
}

/// <summary>A component that knows how large its rectangle should be. Axis 0 is the width, 1 the height.</summary>
public interface IMeasured
{
    LayoutSize Measure(int axis);
}
