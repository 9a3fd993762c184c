namespace Zelk.SaveLoad;

public sealed partial class SaveLoadPanel
{
    /// <summary>Slots whose widgets lie in one place.</summary>
    public sealed class SlotRangeBinding
    {
        public int From;

        /// <summary>The last one.</summary>
        public int To;

        public RectNode Container = null!;
    }
}
