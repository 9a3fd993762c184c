using System.Numerics;

namespace Zelk.Engine;

/// <summary>Draws nothing and catches the pointer over its rectangle.</summary>
public class PointerArea : Graphic
{
    protected internal override void Draw(UiPainter painter, Vector2 size)
    {
    }
}
