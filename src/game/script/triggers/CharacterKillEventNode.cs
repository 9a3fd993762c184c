namespace Zelk;

/// <summary>Goes on when somebody dies, anybody or one of a name or a faction.</summary>
public sealed class CharacterKillEventNode : EventNode
{
    string targetName = "";
    string targetFractionName = "";

    protected override void Listen(GameEvents events) => events.onCharacterKillEvent += OnKill;

    protected override void Ignore(GameEvents events) => events.onCharacterKillEvent -= OnKill;

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("targetName", ref targetName, always: true);
        keys.Text("targetFractionName", ref targetFractionName, always: true);
    }

    void OnKill(CharacterComponent victim, CharacterComponent? attacker)
    {
        if ((targetName.Length == 0 || victim.Name == targetName) && (targetFractionName.Length == 0 || victim.Character.GetFraction() == targetFractionName))
            Happened();
    }
}
