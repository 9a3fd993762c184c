using System.Numerics;
using static Zelk.AITactic;
using static Zelk.CharacterComponent;

namespace Zelk;

// How to fire, and who might be hit instead.
public sealed partial class AIControl
{
    static readonly Aim[] weakSpots = [Aim.Eyes, Aim.Head, Aim.Hands, Aim.Legs];

    /// <summary>How probably a friend may be hit.</summary>
    public float GetMaxFriedlyFire() => AiTactic.shotMode switch
    {
        ShotTactic.NotAlwaysCareful => 0.25f,
        ShotTactic.Rash => 1,
        ShotTactic.Safe => 0.01f,
        _ => 0.1f,
    };

    /// <summary>How probably a shot from there hits somebody of the character's own faction, or of the player's party if they are at peace.</summary>
    public float GetFFCth(Vector3 from, CharacterComponent bestTarget)
    {
        var sum = 0f;
        foreach (var (other, chance) in CharacterComponent.ChanceToHitAll(from, bestTarget, 0, false))
            if (IsSpared(other))
                sum += chance - (sum * chance);
        return Maths.Clamp01(sum);
    }

    bool IsSpared(CharacterComponent other) =>
        other.Character.fraction.Length > 0 && (other.Character.FractionIdx == Own.FractionIdx || (other.IsPlayerOrTeammate && !CharacterComponent.IsEnemy(other)));

    /// <summary>Sometimes somebody finds a weak spot; on hard games more often.</summary>
    public bool CanAIM(CharacterComponent bestTarget, out Aim aimPart)
    {
        aimPart = Aim.Torso;
        var difficulty = (int)Game.World.GetGameDifficult;
        if ((2 * difficulty) + (CharacterComponent.DiceLuck(0, 200, 1, true) / 2) < 100)
            return false;
        foreach (var part in weakSpots)
        {
            if (CharacterComponent.CalcChanceToHit(bestTarget, ShotMode.Aimed, GetAimAccuracy(part), IsHeadshot(part)) <= 90 - (8 * difficulty))
                continue;
            aimPart = part;
            return true;
        }
        return false;
    }

    public bool CanBurst(CharacterComponent bestTarget)
    {
        var before = Own.shotMode;
        Own.shotMode = ShotMode.Burst;
        try
        {
            return GetFFCth(CharacterComponent.Position, bestTarget) <= GetMaxFriedlyFire();
        }
        finally
        {
            Own.shotMode = before;
        }
    }
}
