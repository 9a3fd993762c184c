using System.Numerics;

namespace Zelk.Engine;

/// <summary>A finger, or the left mouse button while it is held (finger 0).</summary>
public readonly record struct TouchPoint(int Finger, Vector2 Position);
