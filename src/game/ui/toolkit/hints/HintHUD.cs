/*
 * Shows a localized text in the shared info panel on press and hides it on release, with the
 * points per level of the current difficulty filled in for the token.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Explains itself while it is held.</summary>
public sealed class HintHUD : Component, IPointerDown, IPointerUp
{
    const string PointsToken = "$SPEC_LVLP$";

    StatInfoHUD _info = null!;
    string _localizationId = "";
    Vector2 _offset;

    public void OnPointerDown(PointerEvent e) => ShowInfo();

    public void OnPointerUp(PointerEvent e) => _info.Hide();

    public void ShowInfo()
    {
        var points = $"{Game.World.GetSpecPointsPerLevelByGameDifficult()}";
        var corner = Get<RectNode>()!.LocalMin;
        // The corner's y is subtracted, not added: a corner of (-50, -20) and an _offset of (0,
        // 10) give (-50, 30).
        var offset = new Vector2(corner.X + _offset.X, _offset.Y - corner.Y);
        _info.Show(Position, offset, Localization.Localize(_localizationId).Replace(PointsToken, points, StringComparison.Ordinal), "");
    }
}
