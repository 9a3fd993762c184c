/*
 * On each world-time tick, doses each listed character by rate times delta; two colliders inside
 * mean two doses.
 */
namespace Zelk;

/// <summary>Poisons whoever is inside.</summary>
public sealed class ToxicZone : Zone
{
    public override void GameUpdate(float delta)
    {
        foreach (var character in _characters)
            if (character != null)
                character.Character.ApplyToxic(_valuePerSec * delta, _threshold);
    }
}
