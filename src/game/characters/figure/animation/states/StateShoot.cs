namespace Zelk;

/// <summary>Marks the states of shooting.</summary>
public sealed class StateShoot : StateBehaviour;
