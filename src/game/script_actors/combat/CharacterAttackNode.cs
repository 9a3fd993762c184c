/*
 * Brings attacker and defender into battle, provided both are found and alive.
 */
namespace Zelk;

/// <summary>Begins a fight between two.</summary>
public sealed class CharacterAttackNode : FindObjectNode
{
    string targetName = "";

    public override void Start()
    {
        var target = FindNamed(Expand(targetName));
        if (!TryGetCharacter(out var attacker) || !TryGetCharacter(target, out var defender) || attacker.IsDead || defender.IsDead)
            return;
        var world = Game.World;
        // Read before ToBattle can change it: the event is raised only if no battle was going on,
        // not when two more join one.
        var fights = world.battle.InBattle;
        world.battle.ToBattle(attacker, true);
        world.battle.ToBattle(defender, true);
        if (!fights)
            world.gameEvents.OnCharacterWantBattle(defender, attacker);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("targetName", ref targetName, always: true);
    }
}
