namespace Zelk;

/// <summary>Marks the states of shooting, for add-ons that look for them.</summary>
public sealed class StateShoot : StateBehaviour;
