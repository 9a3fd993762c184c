/*
 * Start lets the character attack the target that a subclass finds, then waits. OnUpdate watches
 * until the shooter has no attack target left, and finishes the step.
 */
namespace Zelk;

/// <summary>Somebody attacks as the story wants it, and the script goes on when the attack is over.</summary>
public abstract class StagedAttackNode : FindObjectNode
{
    protected string targetName = "";
    CharacterComponent? shooter;

    public override void Start()
    {
        // Returning before Wait means that OnUpdate does nothing when either side is missing.
        if (!TryGetCharacter(out shooter) || FindTarget() is not { } target)
            return;
        if (NeverMisses)
            shooter.Striker.AttackSurely(target);
        else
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
        if (!IsWaiting)
            return;
        if (shooter == null)
            Cancel();
        else if (!shooter.HasAttackTarget)
        {
            // Comes before DoneAll, so the kill in CharacterKillHimNode happens before the script
            // goes on.
            OnAttacked();
            DoneAll(false);
        }
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("targetName", ref targetName, always: true);
    }
}
