/*
 * Holds one season at a time: setting another replaces it, and None, the zero value, is the start.
 */
namespace Zelk;

public sealed partial class Game
{
    PublicEvent _publicEvent;

    /// <summary>A season that levels are decorated for.</summary>
    public enum PublicEvent
    {
        None,
        Pumpkin,
        HappyNewYear2020,
        ManDay,
    }

    public bool HasPublicEvent(PublicEvent value) => _publicEvent == value;

    public void SetPublicEvent(PublicEvent value) => _publicEvent = value;
}
