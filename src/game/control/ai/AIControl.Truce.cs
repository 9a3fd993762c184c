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

    bool LetsBe(CharacterComponent foe) => patience.Ignores(foe, (int)GetTargetDistance(foe.Position));

    /// <summary>The player's party decides for itself when a fight is over.</summary>
    void LetBe(CharacterComponent foe)
    {
        if (!CharacterComponent.IsPlayerOrTeammate && !foe.IsPlayerOrTeammate)
            patience.LetBe(foe, (int)GetTargetDistance(foe.Position));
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
            return;
        }
    }
}
