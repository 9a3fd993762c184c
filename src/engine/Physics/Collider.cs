namespace Zelk.Engine;

/// <summary>A shape that queries hit and volumes notice.</summary>
public abstract class Collider : Component;
