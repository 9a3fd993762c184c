using System.Numerics;

namespace Zelk;

/// <summary>A place on the map of the world, with the sign that suits its present size best.</summary>
public sealed class MiniMapLocationHUD : Component
{
    readonly Vector3[] corners = new Vector3[4];

    Sprite[] spritesSmall = [];
    Sprite[] spritesBig = [];
    Picture _image = null!;
    bool _big;

    public void SetBigMode(bool mode) => _big = mode;

    public void Invalidate()
    {
        _image.Rect.GetCorners(corners);
        var width = MathF.Abs(corners[1].X - corners[2].X);
        Sprite? best = null;
        foreach (var sprite in _big ? spritesBig : spritesSmall)
            if (best == null || MathF.Abs(sprite.Size.X - width) < MathF.Abs(best.Size.X - width))
                best = sprite;
        _image.Sprite = best;
    }

    protected override void OnStart() => Invalidate();

    protected override void OnStep() => Invalidate();
}
