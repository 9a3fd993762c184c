namespace Zelk;

/// <summary>Goes on when somebody dies, anybody or one of a name or a faction. It can count only those whom the party had hurt.</summary>
public sealed class CharacterKillEventNode : EventNode
{
    string targetName = "";
    string targetFractionName = "";

    /// <summary>Whom only others hurt is not the player's doing.</summary>
    bool byParty;

    protected override void Listen(GameEvents events) => events.onCharacterKillEvent += OnKill;

    protected override void Ignore(GameEvents events) => events.onCharacterKillEvent -= OnKill;

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("targetName", ref targetName, always: true);
        keys.Text("targetFractionName", ref targetFractionName, always: true);
        keys.Flag("byParty", ref byParty, usual: false);
    }

    void OnKill(CharacterComponent victim, CharacterComponent? attacker)
    {
        if (byParty && victim.Character.DamageFromPlayer <= 0)
            return;
        if ((targetName.Length == 0 || victim.Name == targetName) && (targetFractionName.Length == 0 || victim.Character.GetFraction() == targetFractionName))
            Happened();
    }
}
