/*
 * Opens the pocket of a character or a thing for the player. ShowPocket first turns away calls
 * that can't go ahead, then sets LockAP, lets PocketHUD show both inventories, and checks
 * Barter.IsShown to learn whether anything opened. Each way out without a window calls notify
 * itself, so the caller gets its answer.
 */
namespace Zelk;

public sealed partial class PlayerHUD
{
    /// <summary>For things, which have no portrait.</summary>
    Sprite? _boxSprite;

    /// <summary>
    /// Added to the HUD's own scene object on first use and found there afterwards.
    /// </summary>
    public PocketHUD Pocket => SceneObject.GetOrAdd<PocketHUD>();

    /// <summary>Opens somebody's or something's pocket to the character.</summary>
    /// <param name="fraction">Whose members mind.</param>
    /// <param name="notify">Hears once what is left there, also when nothing opens.</param>
    /// <param name="targetCharacter">Whose pocket it is; none for things.</param>
    public void ShowPocket(CharacterComponent characterComponent, Inventory pocket, bool steal, string fraction, Action<Inventory>? notify, CharacterComponent? targetCharacter)
    {
        if (Barter.IsShown)
        {
            notify?.Invoke(pocket);
            return;
        }
        var (world, player) = (Game.World, Game.World.Player);
        // Action points count only in battle, where having exactly AP_LOOT_COST is enough. A
        // missing player is refused with the same message.
        if (player is null || (world.battle.InBattle && player.CharacterComponent.Character.AP < BarterHUD.AP_LOOT_COST))
        {
            Refuse("notification.battle.out.ap", targetCharacter);
            notify?.Invoke(pocket);
            return;
        }
        player.LockAP = BarterHUD.AP_LOOT_COST;
        world.SendAnalyticEvent("open_chest", new Dictionary<string, object> { ["chest_id"] = pocket.OwnerName }, true, true, true);
        Pocket.Show(characterComponent.Character.Inventory, pocket, steal, fraction, notify, GetPortrait(targetCharacter), GetPocketName(targetCharacter, steal));
        // Barter was not shown before, so its state now tells whether Show succeeded. If not, the
        // lock must be lifted, or it would outlast the attempt.
        if (!Barter.IsShown)
        {
            player.LockAP = 0;
            notify?.Invoke(pocket);
            return;
        }
        // Only a dead target of this fraction, opened without stealing, raises the tutorial event.
        if (targetCharacter != null && targetCharacter.IsDead && !steal && targetCharacter.Character.fraction == "demo_wolf")
            world.TutorialController.HandleEvent(TutorialEvent.SkinningAvailable);
    }

    static string GetPocketName(CharacterComponent? target, bool steal)
    {
        if (target != null && target.HasKnownName)
            return target.GetKnownName();
        // A character whose name isn't known gives "..." while alive or being stolen from. Dead
        // and merely looted, it gets the loot caption, as does a thing, whatever steal says.
        return target != null && (steal || !target.IsDead) ? "..." : Localization.Localize("bartermenu.loot");
    }

    Sprite? GetPortrait(CharacterComponent? target)
    {
        var proto = target == null ? null : target.Character.CharProto;
        // The box picture also stands in for a character without a prototype or a valid icon.
        return proto != null && proto.Icon.IsValid() ? proto.Icon.Get() : _boxSprite;
    }
}
