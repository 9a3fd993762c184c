/*
 * Decides which entries an entity's context menu offers, what its title is and where on the screen
 * it stands. GetEntityMenuParams takes the entries from GetEntries, which goes by the type of the
 * entity and the state of the battle, and adds the title from GetTitle. The entries are flags
 * joined into a mask. GameInputProxy opens no menu for a mask of None, so GetEmptyMenuParams,
 * which sets no mask, stands for an entity with nothing to offer.
 */
using System.Numerics;
using static Zelk.ContextMenuHUD;

namespace Zelk.Input;

public static partial class GameInputActivityHelpers
{
    /// <summary>
    /// Added to the height of a living human's position to place the menu; other entities get 1.
    /// </summary>
    const float HalfPerson = 1.8f;

    public static Params GetEntityMenuParams(EntityComponent component) => GetEntries(component) with { Title = GetTitle(component) };

    /// <summary>What it is called, and whether somebody minds when its contents are taken.</summary>
    static string GetTitle(EntityComponent component)
    {
        var proto = component.Entity?.Prototype;
        var name = component is CharacterComponent character ? character.GetShortName() : proto == null ? "" : proto.Caption;
        // Characters fall to null, which IsMinded answers with false, so their title is the bare
        // name. The same goes for faction index 0 and for factions hostile to the player.
        var owners = component switch
        {
            LockerComponent locker => locker.locker?.fraction,
            ItemComponent item => item.item?.fraction,
            _ => null,
        };
        return IsMinded(owners) ? Game.Format(Localization.Localize("ring.owned"), name) : name;
    }

    /// <summary>Taking what belongs to these is theft.</summary>
    internal static bool IsMinded(string? owners) => !string.IsNullOrEmpty(owners) && Game.World.relationship.GetFractionIndex(owners) is var index && index != 0 && !Player.IsEnemyByFractionIdx(index);

    static Params GetEntries(EntityComponent component)
    {
        if (!component.CanUse())
            return GetEmptyMenuParams();
        switch (component)
        {
            case CharacterComponent character:
                // The dead get their menu in battle and out of it; the living get it here only at
                // peace and when neither side is hostile.
                if (character.IsDead || (!InBattle && !CheckEnemy(Player, character)))
                    return GetCharacterMenuParams(character);
                // Building the menu has a side effect here: the damage radius moves to this
                // character, even if it is a neutral or an enemy who then gets no menu.
                Hud.SetPosDamageRadius(character.Position, Vector3.UnitY);
                return character.IsTeamMate ? GetCharacterMenuParams(character) : GetEmptyMenuParams();
            case InteractiveComponent thing:
                // While the player has an attack target, things and lockers offer nothing;
                // characters and items aren't held back by it.
                return Player.HasAttackTarget ? GetEmptyMenuParams() : GetInteractiveMenuParams(thing);
            case LockerComponent locker:
                return Player.HasAttackTarget ? GetEmptyMenuParams() : GetLockerMenuParams(locker);
            default:
                return GetItemMenuParams(component);
        }
    }

    /// <summary>The point of the screen around which a menu leaves its target in sight.</summary>
    public static Vector2 GetMenuPlace(EntityComponent entity)
    {
        var isUpright = entity is CharacterComponent { IsHuman: true, IsDead: false };
        // A sleeper's menu stands at the bed place itself, with no height added.
        var at = entity is CharacterComponent { InSleep: true } sleeper ? sleeper.BedPlace : entity.Position + new Vector3(0, isUpright ? HalfPerson : 1, 0);
        var place = Camera.Main!.WorldToScreen(at);
        return new Vector2(place.X, place.Y);
    }

    public static Params GetEmptyMenuParams() => new() { DefaultSelect = MenuType.Stub };

    public static Params GetItemMenuParams(EntityComponent item) => new() { Mask = MenuType.Use | MenuType.Info, DefaultSelect = MenuType.Use };

    public static Params GetInteractiveMenuParams(InteractiveComponent thing)
    {
        var proto = thing.interactive?.Prototype;
        // Repair is offered only if the prototype carries that flag; without a prototype, Use and
        // Info remain.
        var repairs = proto != null && proto.interactType.HasFlag(InteractiveProto.InteractType.Repair);
        return new() { Mask = MenuType.Use | MenuType.Info | (repairs ? MenuType.Repair : 0), DefaultSelect = MenuType.Use };
    }

    public static Params GetLockerMenuParams(LockerComponent locker)
    {
        // The double negation is true for a lock level of 0 and for a missing locker, and then
        // Close is offered if CanClose allows it. At level 2 it is false, and Lockpick is offered,
        // along with a team mate's help if there is a human one.
        var more = locker.locker is not { lockLevel: not 0 } ? locker.CanClose() ? MenuType.Close : 0
            : Game.World.IsHumanTeamate ? MenuType.Lockpick | MenuType.TeamMateHelp_Lockpick
            : MenuType.Lockpick;
        return new() { Mask = MenuType.Use | MenuType.Info | more, DefaultSelect = MenuType.Use };
    }

    public static Params GetCharacterMenuParams(CharacterComponent character)
    {
        // In battle the menu of a body has the same entries, but none of them is preselected.
        if (character.IsDead)
            return new() { Mask = MenuType.Use | MenuType.Info, DefaultSelect = InBattle ? MenuType.Stub : MenuType.Use };
        if (character.HasStun)
            return GetEmptyMenuParams();
        return new() { Mask = character.IsTeamMate && InBattle ? GetTactics(character) : GetTalk(character), DefaultSelect = MenuType.Dialog };
    }

    /// <summary>
    /// A human team mate standing still gets Dialog, Info, the weapon switch and, with Swing, the
    /// request to step aside. A human stranger on the move gets Dialog, Info and Steal, because
    /// Swing needs an empty path.
    /// </summary>
    static MenuType GetTalk(CharacterComponent character)
    {
        var proto = character.Character.CharProto;
        var mask = MenuType.Dialog | MenuType.Info;
        if (character.IsHuman)
            mask |= character.IsTeamMate ? MenuType.TeamMateTactic_SwitchWeapon : MenuType.Steal;
        if (character._path.Count == 0 && (character.IsTeamMate || (proto != null && proto.Shiftable)))
            mask |= MenuType.Swing;
        return mask;
    }

    static MenuType GetTactics(CharacterComponent mate)
    {
        // Read from the prototype: whoever is avoiding by nature can't be given another tactic.
        if (mate.Character.CharProto.Exists(out var proto) && proto.aiBehavior == CharacterProto.AIBehavior.Avoiding)
            return MenuType.TeamMateTactic_Avoiding;
        var mask = MenuType.TeamMateTactic_Aggressive | MenuType.TeamMateTactic_Avoiding | MenuType.TeamMateTactic_Defence;
        // Outside the player's own turn only the three lasting behaviours are offered; orders that
        // need a further pick, and the weapon switch, wait for the turn.
        if (!Game.World.battle.IsOwnTurn(Player))
            return mask;
        mask |= MenuType.TeamMateTactic_CapturePoint | MenuType.TeamMateTactic_BestTarget;
        return mate.IsHuman ? mask | MenuType.TeamMateTactic_SwitchWeapon : mask;
    }
}
