namespace Zelk;

/// <summary>What the interface asks of fingers.</summary>
static class TouchPlay
{
    /// <summary>With the interface of phones always, elsewhere from a touch of the screen until the mouse moves again.</summary>
    public static bool IsUsed => Game.IsInPhoneStyle || !Engine.Input.Hovers;
}
