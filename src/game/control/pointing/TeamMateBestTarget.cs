namespace Zelk;

/// <summary>The player picks whom a team mate shall attack. A pick on the ground gives the idea up.</summary>
public sealed class TeamMateBestTarget(CharacterComponent teammate) : PlayerHUD.WaitState
{
    readonly CharacterComponent _teammate = teammate;

    public override void Begin()
    {
        _owner.GameInput.EntitySelected += SetCandidate;
        _owner.GameInput.NodeSelected += HandleNode;
    }

    public override void End()
    {
        _owner.GameInput.EntitySelected -= SetCandidate;
        _owner.GameInput.NodeSelected -= HandleNode;
    }

    void SetCandidate(EntityComponent candidate)
    {
        Game.World.battle.ToBattle(_teammate, false);
        _teammate.SetAIBestTarget(candidate.Name);
        _owner.SetWaitState(null);
    }

    void HandleNode(Node? node) => _owner.SetWaitState(null);
}
