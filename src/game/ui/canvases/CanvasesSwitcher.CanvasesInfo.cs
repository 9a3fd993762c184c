namespace Zelk.UI.Utils;

public sealed partial class CanvasesSwitcher
{
    public sealed class CanvasesInfo
    {
        public Canvas[] canvases = [];

        public CanvasKind kind;

        /// <summary>What was enabled when everything was hidden.</summary>
        [NonSerialized]
        public bool[] storedStates = [];
    }
}
