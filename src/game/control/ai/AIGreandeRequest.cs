namespace Zelk;

/// <summary>What a character has decided about throwing something in this turn.</summary>
public sealed class AIGreandeRequest
{
    public Weapon? grenade;

    public bool needToThrow;

    /// <summary>Enemies in reach of the last search.</summary>
    public int maxEnemies;

    /// <summary>Those whom the blast would hurt.</summary>
    public int targetEnemies;

    public CharacterComponent? target;
}
