namespace Zelk;

/// <summary>Fights at the player's side.</summary>
public sealed class IsTeammateNode : ConditionalNode
{
    protected override bool CheckCondition() => TryGetCharacter(gameObject, out var who) && who.IsTeamMate;
}
