namespace Zelk;

/// <summary>Hurts everybody inside again and again, as long as the clock runs.</summary>
public sealed class DamageZone : Zone
{
    /// <summary>What has built up since the last hit.</summary>
    float damageTick;

    public override void GameUpdate(float delta)
    {
        damageTick += _valuePerSec * delta;
        if (damageTick <= _threshold)
            return;
        damageTick = 0;
        // Who dies may leave the zone at once.
        foreach (var character in _characters.ToArray())
            if (character != null && !character.IsDead)
                character.DirectDamage((int)_valuePerSec);
    }
}
