using System.Numerics;

namespace Zelk.Engine;

/// <summary>No display, graphics or sound: for tests, content checks and simulated battles.</summary>
public sealed class HeadlessHost(int width = 1280, int height = 720) : Host
{
    Vector2 size = new(width, height);

    public override Vector2 ScreenSize => size;

    internal override bool HasWindow => false;

    public void Resize(int toWidth, int toHeight) => size = new Vector2(toWidth, toHeight);
}
