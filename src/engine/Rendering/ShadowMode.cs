namespace Zelk.Engine;

public enum ShadowMode
{
    Off = 0,
    On = 1,

    /// <summary>The thing itself is invisible: roofs over the party still keep the sun out.</summary>
    Only = 3,
}
