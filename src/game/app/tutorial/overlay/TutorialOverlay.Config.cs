namespace Zelk;

public sealed partial class TutorialOverlay
{
    /// <summary>What one popup shows, and how.</summary>
    public sealed class Config
    {
        public List<ITutorialItem?> Items = [];

        /// <summary>"mobile.tutorial." and this is what it says while nothing is picked out.</summary>
        public string MessageKey = "";

        public Action? OnFinished;
        public Action? OnShow;

        /// <summary>Explains one after the other. Otherwise the player picks.</summary>
        public bool AutoShow;

        /// <summary>Closes after the last one.</summary>
        public bool AutoClose;
    }
}
