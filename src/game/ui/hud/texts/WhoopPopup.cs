using System.Numerics;

namespace Zelk;

/// <summary>Lets a text wait unseen, rise and fade.</summary>
public sealed class WhoopPopup
{
    Color _color = Color.White;
    float _toAlpha = 1;
    float _wait;

    public float Speed { get; set; } = 1;

    /// <summary>How far it rises in a second.</summary>
    public Vector2 Step { get; set; } = Vector2.UnitY;

    public void Init(WhoopText text, Color color, float wait)
    {
        Reset();
        text.time += wait;
        (_wait, _color) = (wait, color);
        Invalidate(text, 0);
    }

    public void Reset() => (Speed, Step, _toAlpha, _wait, _color) = (1, Vector2.UnitY, 1, 0, Color.White);

    /// <summary>Whole for a second, then gone in half a one.</summary>
    public void Invalidate(WhoopText text, float dt)
    {
        _wait -= dt;
        if (_wait >= 0)
        {
            text.Color = Color.Clear;
            return;
        }
        _toAlpha -= Speed * dt;
        text.Color = _color.WithAlpha(Math.Min(2 * Maths.Clamp01(_toAlpha + 0.5f), 1));
        text.Offset += Step * Speed * dt;
    }
}
