using System.Numerics;

namespace Zelk;

/// <summary>How everything on the character sheet is explained.</summary>
static class StatHint
{
    public const string Quiet = "<color=#C8C8C8FF>";

    /// <param name="key">Has a caption, and a description under the same key with "_info".</param>
    public static string Describe(string key) => $"{Caption(key)} - {Quiet}{Localization.Localize(key + "_info")}</color>";

    public static string Caption(string key) => $"<b>{Localization.Localize(key)}</b>";

    /// <summary>Beside the upper left corner of the row.</summary>
    public static void ShowAt(this StatInfoHUD info, SceneObject row, string text, string value = "")
    {
        var corner = Corner(row);
        info.Show(row.Position, new Vector2(corner.X, -corner.Y), text, value);
    }

    /// <summary>The lower left corner of an object's rectangle, as seen from its pivot.</summary>
    public static Vector2 Corner(SceneObject row)
    {
        var rect = RectNode.Of(row);
        return rect == null ? Vector2.Zero : -rect.Size * rect.Pivot;
    }
}
