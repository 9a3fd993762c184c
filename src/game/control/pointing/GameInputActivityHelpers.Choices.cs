/*
 * Carries out the entry that was picked in an entity's context menu. HanleEntityMenuChoise drops
 * entities that can't be used and passes the others by type to one of four handlers, which carry
 * out nothing while the HUD has a wait state. Entries that cost the player's hands ask UseAllowed
 * first, and it shows a refusal itself when action points are short. Some tactics for team mates
 * only set a wait state, and the next pick in the world completes them.
 */
using static Zelk.ContextMenuHUD;

namespace Zelk.Input;

public static partial class GameInputActivityHelpers
{
    public static void HanleEntityMenuChoise(MenuType choice, EntityComponent entity)
    {
        // GetEntries asked the same when the menu was built, but the world can change while the
        // menu is open.
        if (!entity.CanUse())
            return;
        switch (entity)
        {
            case CharacterComponent character:
                HandleCharacterMenuChoise(choice, character);
                break;
            case InteractiveComponent thing:
                HandleInteractiveMenuChoise(choice, thing);
                break;
            case LockerComponent locker:
                HandleLockerMenuChoise(choice, locker);
                break;
            // Takes every remaining kind of entity, not just items, which is why the handler
            // accepts a plain EntityComponent.
            default:
                HandleItemMenuChoise(choice, entity);
                break;
        }
    }

    public static void HandleCharacterMenuChoise(MenuType choice, CharacterComponent character)
    {
        if (Hud.HasWaitState)
            return;
        switch (choice)
        {
            // The condition belongs to Use alone. In the player's own turn with 1 action point,
            // UseAllowed refuses and no other case matches, so nothing happens; Dialog goes ahead
            // whatever the points are.
            case MenuType.Use when UseAllowed(character):
            case MenuType.Dialog:
                // Of people, the one who acts is asked.
                Player.Use(character);
                break;
            case MenuType.Steal:
                // Set before Steal is called, so that it is already in place when the theft
                // starts.
                Game.World.Player!.stealInteractive = character;
                Player.Steal(character);
                break;
            case MenuType.Info:
                var name = character.GetShortName();
                Game.World.Msg(true, "notification.you.see", name);
                character.WhoopPopup(name, PlayerHUD.DefaultWhoopColor, 0, 1);
                break;
            case MenuType.Swing:
                Player.GoAway(character);
                break;
            case MenuType.TeamMateTactic_Aggressive:
                SetTactic(character, CharacterProto.AIBehavior.Aggressive);
                break;
            case MenuType.TeamMateTactic_Avoiding:
                SetTactic(character, CharacterProto.AIBehavior.Avoiding);
                break;
            case MenuType.TeamMateTactic_Defence:
                SetTactic(character, CharacterProto.AIBehavior.Defence);
                break;
            case MenuType.TeamMateTactic_CapturePoint:
                // The order still lacks its place. While the HUD waits, GameInputProxy gives the
                // next pick to NodeSelected or EntitySelected, and the handlers here return early.
                Hud.SetWaitState(new TeamMateCaputurePoint(character));
                break;
            case MenuType.TeamMateTactic_BestTarget:
                Hud.SetWaitState(new TeamMateBestTarget(character));
                break;
            case MenuType.TeamMateTactic_CombatMode_Close:
                character.SetAiCloseCombatMode(true);
                character.SwitchWeapon();
                break;
            case MenuType.TeamMateTactic_CombatMode_Range:
                character.SetAiCloseCombatMode(false);
                break;
            case MenuType.TeamMateTactic_SwitchWeapon:
                character.SwitchWeapon();
                break;
        }
    }

    public static void HandleInteractiveMenuChoise(MenuType choice, InteractiveComponent thing)
    {
        // Stands before the wait check, so the choice is remembered even when it isn't carried
        // out.
        Game.World.Player!.DefultMenuAction = choice;
        if (Hud.HasWaitState)
            return;
        // Info comes first and so works in battle on things that can't be used there. The battle
        // check comes before UseAllowed, so a refused thing brings one message and not two.
        if (choice == MenuType.Info)
        {
            thing.OnInfo();
            Describe(thing);
        }
        else if (InBattle && !thing.CanUseInBattle)
            Hud.Refuse("notification.consumable.cantuse.inbattle", thing);
        else if (choice is MenuType.Use or MenuType.Repair && UseAllowed(thing))
            thing.Use(Player);
    }

    public static void HandleLockerMenuChoise(MenuType choice, LockerComponent locker)
    {
        if (Hud.HasWaitState)
            return;
        // In each condition the choice is compared before UseAllowed is called, because that call
        // shows a refusal when it fails. The other way round, Close with 1 action point in the
        // player's turn would be refused three times. Help from a team mate skips the check, which
        // counts only the player's points.
        if (choice == MenuType.Info)
            Describe(locker);
        else if (choice == MenuType.TeamMateHelp_Lockpick)
            AskHelpToTeamMateWithLockpick(locker);
        else if (choice == MenuType.Use && UseAllowed(locker))
            locker.Use(Player);
        else if (choice == MenuType.Lockpick && UseAllowed(locker))
            Player.Lockpick(locker);
        else if (choice == MenuType.Close && UseAllowed(locker))
            Player.CloseBox(locker);
    }

    public static void HandleItemMenuChoise(MenuType choice, EntityComponent item)
    {
        if (Hud.HasWaitState)
            return;
        if (choice == MenuType.Info)
            Describe(item);
        else if (choice == MenuType.Use && UseAllowed(item))
            item.Use(Player);
    }

    static void SetTactic(CharacterComponent mate, CharacterProto.AIBehavior behavior)
    {
        mate.ResetAIBattleData();
        mate.SetAIBehavior(behavior, true);
    }

    /// <summary>
    /// Names the entity in the message log and in a popup at its position; without a prototype
    /// there is no caption, and nothing is shown. Characters are named by HandleCharacterMenuChoise
    /// instead, with their short name.
    /// </summary>
    static void Describe(EntityComponent entity)
    {
        var proto = entity.Entity?.Prototype;
        if (proto == null)
            return;
        Game.World.Msg(true, "notification.you.see", proto.Caption);
        Hud.WhoopPopup(proto.Caption, entity.Position, PlayerHUD.DefaultWhoopColor, 0);
    }
}
