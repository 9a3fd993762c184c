namespace Zelk;

/// <summary>Wants to get away.</summary>
public sealed class HasPanicNode : ConditionalNode
{
    protected override bool CheckCondition() => TryGetCharacter(gameObject, out var who) && who.HasPanic;
}
