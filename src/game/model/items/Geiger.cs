namespace Zelk;

/// <summary>A device in the hand that clicks or sweeps; the screen shows what it finds.</summary>
public class Geiger : ActiveItem;
