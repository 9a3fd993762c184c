namespace Zelk;

/// <summary>Somebody attacks as the story wants it, and the script goes on when the attack is over.</summary>
public abstract class StagedAttackNode : FindObjectNode
{
    protected string targetName = "";
    CharacterComponent? shooter;
    bool marked;

    public override void Start()
    {
        if (!TryGetCharacter(out shooter) || FindTarget() is not { } target)
            return;
        marked = NeverMisses && shooter.Character.GetProtoStats()?.PerksObservable.Add(CharacterStats.Perk.CutSceneAttack) == true;
        shooter.Attack(target, CharacterComponent.Aim.None);
        Wait();
    }

    protected virtual bool NeverMisses => true;

    protected abstract ITargetable? FindTarget();

    protected virtual void OnAttacked()
    {
    }

    protected override void OnUpdate()
    {
        if (!IsWaiting || (shooter != null && shooter.HasAttackTarget))
            return;
        OnAttacked();
        if (marked && shooter != null)
            shooter.Character.GetProtoStats()?.PerksObservable.Remove(CharacterStats.Perk.CutSceneAttack);
        DoneAll(false);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("targetName", ref targetName, always: true);
    }
}
