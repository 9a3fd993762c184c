namespace Zelk;

/// <summary>Has somebody more than bare hands, and could they fire if asked for that?</summary>
public sealed class CharacterHandHasWeaponNode : FindObjectNode
{
    bool readyToFire;

    public override void Start() => Done(TryGetCharacter(out var who) && who.Character.IsArmed && (!readyToFire || IsReady(who)));

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Flag("readyToFire", ref readyToFire, usual: false);
    }

    static bool IsReady(CharacterComponent who) =>
        who.Character.WeaponProto!.Shootable && who.CheckWeapon() == CharacterComponent.AttackResult.Done;
}
