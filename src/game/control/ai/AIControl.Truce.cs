using System.Numerics;

namespace Zelk;

public sealed partial class AIControl
{
    readonly Patience patience = new();

    /// <summary>Whom this turn is about.</summary>
    CharacterComponent? _foe;

    public override void OnAttacked(CharacterComponent attacker)
    {
        patience.Mind(attacker);
        striker = attacker;
    }

    bool LetsBe(CharacterComponent foe)
    {
        var distance = (int)GetTargetDistance(foe.Position);
        if (!patience.Ignores(foe, distance))
            return false;
        if (!foe.IsPlayerOrTeammate || !patience.HasToLook(foe))
            return true;
        if (CanGetAt(foe))
            patience.Mind(foe);
        else
            patience.LetGo(foe, distance);
        return patience.Ignores(foe, distance);
    }

    /// <summary>The player's party decides for itself when a fight is over, and nobody gets out of one by waiting.</summary>
    void LetBe(CharacterComponent foe)
    {
        if (CharacterComponent.IsPlayerOrTeammate)
            return;
        var distance = (int)GetTargetDistance(foe.Position);
        if (!foe.IsPlayerOrTeammate)
            patience.LetBe(foe, distance);
        else if (patience.IsBold && !CanGetAt(foe))
            patience.LetGo(foe, distance);
    }

    void LosePatience()
    {
        patience.Renew();
        // Whoever a throw was meant for would be found again and again.
        mGrenadeRequest.needToThrow = false;
        while (FindFoe().Exists(out var foe))
        {
            LetBe(foe);
            if (LetsBe(foe))
                continue;
            // Two who lie in wait for each other would do so for ever: one has to come out.
            _coverCell = null;
            patience.IsBold = !CharacterComponent.IsPlayerOrTeammate;
            return;
        }
    }

    /// <summary>From where it stands, at the end of a way, or from afar.</summary>
    bool CanGetAt(CharacterComponent foe) =>
        CharacterComponent.ChanceToHit(foe, 0, false) > 0 || (Behavior != CharacterProto.AIBehavior.Clawed && ChanceBeside(foe) > 0 && HasWay(foe.Position)) || FindVantage(foe) is not null;

    /// <summary>To hit from the next cell: a way is of use only to who can strike at its end.</summary>
    int ChanceBeside(CharacterComponent foe) => Own.Weapon is { } weapon ? weapon.GetChance(Own, ShotMode.Single, 1, foe.GetTargetAC(false)) : 0;

    /// <summary>Whoever stands in it now may be gone in the next turn, but a locked door stays.</summary>
    bool HasWay(Vector3 place)
    {
        var isOpen = false;
        if (Pathfinder.Instance.Exists(out var grid))
            grid.FindPath(CharacterComponent.GetPathId(), CharacterComponent.Position, place, x => isOpen = IsOpen(x), true, false, false);
        return isOpen;
    }

    bool IsOpen(IReadOnlyList<Node> way) => way.Count > 0 && way.All(CharacterComponent.DoorStop.LetsPass);
}
