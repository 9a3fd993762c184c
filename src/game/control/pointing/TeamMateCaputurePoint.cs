namespace Zelk;

/// <summary>The player picks a cell for a team mate to hold, among those in its reach. A pick on anything else gives the idea up.</summary>
public sealed class TeamMateCaputurePoint(CharacterComponent teammate) : PlayerHUD.WaitState
{
    readonly CharacterComponent _teammate = teammate;

    public CharacterComponent Character => _teammate;

    public override void Begin()
    {
        _owner.MovesCells.ShowMovesCells(_teammate, _teammate.Character.Stats.ActionPoints);
        _owner.cellMarker.Clear();
        _owner.GameInput.NodeSelected += SetNode;
        _owner.GameInput.EntitySelected += HandleEntity;
    }

    public override void End()
    {
        _owner.cellMarker.Clear();
        _owner.GameInput.NodeSelected -= SetNode;
        _owner.GameInput.EntitySelected -= HandleEntity;
    }

    void SetNode(Node? node)
    {
        if (node is not null)
        {
            Game.World.battle.ToBattle(_teammate, false);
            _teammate.ResetAIBattleData();
            _teammate.SetAICapturePoint(node.ID);
        }
        _owner.SetWaitState(null);
    }

    void HandleEntity(EntityComponent candidate) => _owner.SetWaitState(null);
}
