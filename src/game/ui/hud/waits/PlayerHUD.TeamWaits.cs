namespace Zelk;

public sealed partial class PlayerHUD
{
    public bool HasWaitStateTeamMateBestTarget => _waitState is TeamMateBestTarget;

    public bool HasWaitStateCapturePoint => _waitState is TeamMateCaputurePoint;

    /// <summary>The player picks whom or where a team mate is sent.</summary>
    public bool IsSendingMate => HasWaitStateTeamMateBestTarget || HasWaitStateCapturePoint;

    /// <summary>The team mate who waits for a cell to hold.</summary>
    public CharacterComponent? WaitStateCaptureCharacter => (_waitState as TeamMateCaputurePoint)?.Character;
}
