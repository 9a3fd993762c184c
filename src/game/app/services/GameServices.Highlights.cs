namespace Zelk;

/// <summary>The recorder of great moments, which no machine is said to have.</summary>
public sealed partial class GameServices
{
    public bool IsNvidiaHighlightEnable(bool checkEnable) => false;

    public int GetNvidiaHightlightCount() => 0;

    public void NvidiaInit()
    {
    }

    public void NvidiaHighlightInit()
    {
    }

    public void NvidiaFree()
    {
    }

    public void NvidiaOpenSummary()
    {
    }

    public void NvidiaShowBar()
    {
    }

    public void NvidiaHightlightBegin(string group, string evnt, bool show)
    {
    }

    public void NvidiaHightlightEnd(string group)
    {
    }
}
