/*
 * Goes over the labels on every 120th frame and reports visible ones whose text looks unfinished,
 * with the text as the kind, so that the same one is told once.
 */
using System.Text.RegularExpressions;
using Zelk.Engine;

namespace Zelk.RandomPlay;

/// <summary>Reads what is on the screen: keys that have no text, and places that nobody filled in.</summary>
sealed partial class Texts(Monkey monkey)
{
    const int FramesBetweenLooks = 120;

    public void Look()
    {
        if (Time.Frame % FramesBetweenLooks != 0)
            return;
        foreach (var label in App.Current.Scene.FindAll<Label>())
            if (label.Enabled && Unfinished().IsMatch(label.Text) && IsSeen(label.SceneObject))
                monkey.Report($"'{label.Text}' stands in {label.SceneObject.Parent?.Name}/{label.Name}", $"text {label.Text}");
    }

    /// <summary>
    /// A label without any canvas or group above it counts as seen.
    /// </summary>
    static bool IsSeen(SceneObject shown) => shown.GetInParents<Canvas>() is not { Enabled: false } && shown.GetInParents<UiGroup>() is not { Alpha: 0 };

    /// <summary>
    /// NaN, {0 or $NAME match anywhere in a text, but a dotted key such as menu.start only if it is
    /// the whole text.
    /// </summary>
    [GeneratedRegex(@"NaN|Infinity|\{\d|\$[A-Z]+|^#?[a-z_]+(\.[a-z_0-9]+)+$")]
    private static partial Regex Unfinished();
}
