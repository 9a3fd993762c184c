/*
 * Turns the player's orders into movement, attacks, reloads or the use of a consumable. An order
 * on a target enters through ProcessTarget, which chooses by what the main hand holds. A weapon
 * order passes the checks of UseWeapon before its strike callback runs, and the default callback,
 * StrikeOrMark, wants two orders on the same character before it calls Attack. A failed check in
 * IsOutOfReach shows its reason and spends nothing.
 */
using System.Numerics;
using static Zelk.CharacterComponent;

namespace Zelk;

public sealed partial class PlayerControl
{
    /// <summary>Whatever a use costs by its prototype.</summary>
    const int ConsumableCost = 2;

    /// <summary>Marked by a first order; the second one strikes.</summary>
    CharacterComponent? _targetable;

    public void MoveTo(Vector3 point, int discardRadius, bool allowRun)
    {
        // Movement by direction is set to zero first, so that it doesn't compete with the path
        // that is ordered below.
        CharacterComponent.SetDirectionalMove(0, 0);
        // Who is sent elsewhere does not tell on arrival that the former goal is out of reach.
        CharacterComponent.SetAction(null);
        CharacterComponent.MoveTo(point, discardRadius, allowRun);
        // Without a penalty object the comparison is null against Critical, which counts as
        // different, so the point is still reported to LevelExit. Only a critically burdened
        // character is left out.
        if (CharacterComponent.Character.WeightPenalty?.Level != ConditionLevel.Critical)
            LevelExit.OnSent(point);
        Game.World.HUD.cellMarker.Clear();
    }

    /// <summary>Does to the target what the thing in hand is made for.</summary>
    public void ProcessTarget(ITargetable target, bool moveToTargetIfNeed) => ProcessTarget(target, moveToTargetIfNeed, StrikeOrMark);

    /// <summary>The same, with another way to strike once nothing forbids it.</summary>
    public void ProcessTarget(ITargetable target, bool moveToTargetIfNeed, Action<ITargetable> strike)
    {
        var character = CharacterComponent.Character;
        // What the hand has been reaching out with is given while it still moves.
        var isGiving = !moveToTargetIfNeed && character.HasConsumable;
        // These orders are dropped without a message. With moveToTargetIfNeed set, isGiving is
        // false, so a consumable has to wait for the animation like anything else.
        if (CharacterComponent.IsDead || (CharacterComponent.InWaitAnimation && !isGiving) || (Game.World.battle.InBattle && CharacterComponent.IsMoving))
            return;
        // A weapon goes before a consumable. A consumable used on something that is no character
        // matches no branch and does nothing, because the last one asks for a hand without a
        // consumable.
        if (character.HasWeapon)
            UseWeapon(target, strike);
        else if (character.HasConsumable && target is CharacterComponent patient && patient != null)
            UseConsumable(patient, moveToTargetIfNeed);
        else if (!character.HasConsumable)
            Refuse(character.MainItem[character.MainItemIndex] is Explosive ? "notification.battle.fuse" : "notification.battle.harmless");
    }

    /// <summary>Strikes, once all that could forbid it has been asked.</summary>
    public void Attack(ITargetable target, Aim aim)
    {
        var world = Game.World;
        var victim = target as CharacterComponent;
        if (victim != null)
        {
            // Both sides join before the blow, so the attack already counts as part of the battle.
            // A target that is no character starts none here.
            world.battle.ToBattle(CharacterComponent, false);
            world.battle.ToBattle(victim, false);
        }
        // Only a lack of ammunition is answered here. The steps below run after any result, so
        // even with an empty weapon the victim learns that it was aimed at.
        if (CharacterComponent.Attack(target, aim) == AttackResult.OutOfAmmo)
            TellOutOfAmmo();
        if (victim != null)
        {
            victim.OnAimed(CharacterComponent);
            // OnTurnBegin empties this again, so names don't pile up from one turn of the player
            // to the next.
            CharacterComponent.Character.battleTargets.Add(victim.Name);
        }
        EndManualTarget();
        world.HUD.cellMarker.Clear();
    }

    /// <summary>Leaves everything that belongs to a battle.</summary>
    public void OnEndBattle()
    {
        CloseContextMenu();
        EndManualTarget();
        Selection.ClearSelection();
        Selection.ClearHighlight();
        Game.World.HUD.cellMarker.Clear();
        // The last turn may have been that of somebody far off.
        if (Game.World.cameraControl.Exists(out var camera) && camera.FollowsPlayer)
            camera.SetSnap(CharacterComponent);
    }

    static void Refuse(string key) => Game.World.Msg(true, key);

    /// <summary>Tells why a target can't be reached from here, if so.</summary>
    bool IsOutOfReach(ITargetable target, int range, int cost)
    {
        // The first reason that applies wins: a target both too far and hidden is reported as far.
        // Limits are inclusive, so a distance of 10 passes a range of 10, and 3 action points
        // cover a cost of 3.
        var reason = range < GetTargetDistance(target.TargetPosition) ? "notification.battle.target.far"
            : !CharacterComponent.CheckVisibility(target) ? "notification.battle.target.out"
            : CharacterComponent.Character.AP < cost ? "notification.battle.out.ap"
            : "";
        if (reason.Length == 0)
            return false;
        if (target is EntityComponent entity)
            Game.World.HUD.Refuse(reason, entity);
        else
            Game.World.HUD.Refuse(reason, target.TargetPosition);
        return true;
    }

    /// <summary>
    /// Reload and Jam are shot modes too: while one of them is chosen, an order on any target does
    /// that chore and ignores both target and strike.
    /// </summary>
    void UseWeapon(ITargetable target, Action<ITargetable> strike)
    {
        var character = CharacterComponent.Character;
        if (character.shotMode == ShotMode.Reload)
            TryReloadWeapon();
        else if (character.shotMode == ShotMode.Jam)
            TryJamFixWeapon();
        else if (character.WeaponProto.Exists(out var proto) && !IsOutOfReach(target, RangeOf(proto), proto.GetAPCost(character, character.shotMode)))
            strike(target);
    }

    /// <summary>
    /// Orders on A, B and B mark A, then mark B instead, then strike B. A target that is no
    /// character skips the marking and is struck at once.
    /// </summary>
    void StrikeOrMark(ITargetable target)
    {
        if (target is CharacterComponent victim && victim != _targetable)
        {
            _targetable = victim;
            // Without a grid or a node under the victim only the highlighted cell is missing; the
            // mark itself still counts.
            if (Pathfinder.Instance.Exists(out var grid) && grid.FindNode(victim.Position) is { } cell)
                Game.World.HUD.cellMarker.HighlightNode(cell);
            return;
        }
        // Forgotten before the blow, so the next attack on the same character takes two orders
        // again.
        _targetable = null;
        Attack(target, Aim.Torso);
    }

    void UseConsumable(CharacterComponent patient, bool moveToTargetIfNeed)
    {
        // Never null here, as ProcessTarget has asked HasConsumable before.
        var consumable = CharacterComponent.Character.Consumable!;
        var proto = consumable.Prototype;
        if (proto == null || consumable.IsKeptForEngines())
            return;
        // Only a team mate is walked to; the character's own ProcessTarget takes over with the
        // distance to reach, and nothing is spent yet. Anybody else too far away is refused below.
        if (moveToTargetIfNeed && patient.IsTeamMate && proto.UseDistance < GetTargetDistance(patient.Position))
        {
            CharacterComponent.ProcessTarget(patient, proto.UseDistance);
            return;
        }
        if (IsOutOfReach(patient, proto.UseDistance, proto.UseAP))
            return;
        // The key is completed with the patient's gender suffix, so every suffix needs a text of
        // its own.
        if (patient.ApplyConsumableFromMainItemSlotToThis(CharacterComponent))
            Game.World.Msg(true, "notification.battle.use" + patient.GetGenderPostID(), patient.GetShortName(), proto.Caption);
        CharacterComponent.Character.AP -= ConsumableCost;
        EndManualTarget();
    }

    void TellOutOfAmmo()
    {
        // Only the sound depends on a weapon prototype; the change of mode, the message and the
        // tutorial event follow in any case.
        if (CharacterComponent.Character.WeaponProto.Exists(out var proto))
            CharacterComponent.PlayRandomSound(proto.NoAmmoSounds, 1, AudioSourceType.Character);
        CharacterComponent.NextShotMode();
        Game.World.Msg(false, "notification.battle.out.ammo");
        Game.World.TutorialController.HandleEvent(TutorialEvent.ShouldReload);
    }

    /// <summary>
    /// Reads the same shot mode that UseWeapon passes to GetAPCost, so range and cost are checked
    /// for one and the same kind of shot.
    /// </summary>
    int RangeOf(WeaponProto proto) =>
        proto.GetMode(CharacterComponent.Character.shotMode).GetRange(CharacterComponent.HasPerk(CharacterStats.Perk.SP_Throw));
}
