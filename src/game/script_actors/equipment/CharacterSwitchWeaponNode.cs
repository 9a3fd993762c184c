namespace Zelk;

/// <summary>Somebody takes what is in the other hand; forced, whatever they are doing.</summary>
public sealed class CharacterSwitchWeaponNode : FindObjectNode
{
    bool force;

    public override void Start()
    {
        if (!TryGetCharacter(out var who))
            return;
        if (force)
            who.OnSwitchWeapon();
        else
            who.SwitchWeapon();
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Flag("force", ref force);
    }
}
