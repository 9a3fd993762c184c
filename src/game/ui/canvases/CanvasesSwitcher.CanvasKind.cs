namespace Zelk.UI.Utils;

public sealed partial class CanvasesSwitcher
{
    /// <summary>What a canvas shows. Screens switch all canvases of one kind together.</summary>
    public enum CanvasKind
    {
        None,
        Blur,

        /// <summary>The interface of play.</summary>
        Game,

        /// <summary>Panels that slide over everything else.</summary>
        UITop,

        /// <summary>Windows as large as the screen.</summary>
        UI,
        Loading,
        Count,
    }
}
