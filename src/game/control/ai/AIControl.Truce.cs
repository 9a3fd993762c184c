namespace Zelk;

// Two who cannot get at each other would fight for ever, each drawing the other into the battle again.
public sealed partial class AIControl
{
    /// <summary>Whom it could do nothing about, as long as that one stays where it stood.</summary>
    CharacterComponent? _beyondReach;

    (int X, int Y) _beyondReachCell;

    /// <summary>The action points with which the turn began.</summary>
    int turnPoints;

    bool IsBeyondReach(CharacterComponent foe) => foe == _beyondReach && (foe._cell.X, foe._cell.Y) == _beyondReachCell;

    /// <summary>Ends the turn. Whoever could do nothing at all in two of them leaves. The player's party decides for itself when a fight is over.</summary>
    void GiveUp(CharacterComponent? foe)
    {
        if (foe != null && Own.AP == turnPoints && IsBeyondReach(foe))
        {
            Leave();
            return;
        }
        if (foe != null && Own.AP == turnPoints)
            LetBe(foe);
        Skip();
    }

    void LetBe(CharacterComponent foe)
    {
        if (!CharacterComponent.IsPlayerOrTeammate && !foe.IsPlayerOrTeammate)
            (_beyondReach, _beyondReachCell) = (foe, (foe._cell.X, foe._cell.Y));
    }
}
