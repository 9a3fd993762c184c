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

        /// <summary>Asked once it could come up: what it teaches may have been done while it waited.</summary>
        public Func<bool> IsDue = static () => true;

        /// <summary>Explains one after the other. Otherwise the player picks.</summary>
        public bool AutoShow;

        /// <summary>Closes after the last one.</summary>
        public bool AutoClose;
    }
}
