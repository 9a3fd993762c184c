namespace Zelk;

/// <summary>Does something once in a turn, at its beginning.</summary>
public sealed class IsTurnBeginNode : ConditionalNode
{
    protected override bool CheckCondition() => TryGetCharacter(gameObject, out var who) && who.Controller?.IsTurnBegin == true;
}
