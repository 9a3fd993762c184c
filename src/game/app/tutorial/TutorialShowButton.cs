/*
 * Answers the player's request for help by handing the visible tutorial items to the overlay as
 * one popup. Press lets a tap through only while the overlay takes questions; ShowHints then picks
 * the hint layers that suit the moment, switches them on to search for items, and switches them
 * off again. The overlay's callbacks turn the same layers back on while the popup is up and off
 * when it ends.
 */
namespace Zelk;

/// <summary>Explains whatever is on the screen, when the player asks.</summary>
public sealed class TutorialShowButton : Component
{
    const string Message = "default";

    static TutorialController Controler => Game.World.TutorialController;

    static TutorialOverlay Overlay => Game.World.HUD.TutorialOverlay;

    /// <summary>For a press on the button. A popup may have had its own way out in this place, and a tap too many on that is no question.</summary>
    public void Press()
    {
        if (Overlay.TakesQuestions)
            ShowHints();
    }

    public void ShowHints()
    {
        var hud = Game.World.HUD;
        var isPlaying = !hud.HasUIModal && !hud.m_CharStats.IsShown && (hud.Pda == null || !hud.Pda.Active) && !hud.IsInQuestsPopup;
        // The list stays empty while a modal, the character stats, the Pda or the quests popup is
        // open, and every Switch below then does nothing.
        List<string> layers = isPlaying ? FindLayers() : [];
        // What lies in a layer is known only while that is on.
        Switch(layers, true);
        // Comes before the search because FindRegular sees only what the controller holds at that
        // moment; LeaveOut follows once the list is built.
        Controler.RegisterAll();
        var items = hud.Barter.IsShown ? FindGoods(hud.Barter) : FindRegular();
        Controler.LeaveOut();
        // Off again at once, so that no layer stays on when nothing was found.
        Switch(layers, false);
        if (items.Count > 0)
            Ask(items, layers);
    }

    static List<ITutorialItem?> FindGoods(BarterHUD screen) =>
        screen.GetMode() == BarterHUD.Mode.Barter ? TutorialBarterStep.FindItems() : TutorialLootStep.FindItems();

    static List<ITutorialItem?> FindRegular()
    {
        // FindAll makes a new list, so the crafting items added next go into this one only.
        var items = Controler.GetItems().FindAll(x => x.IsRegular && x.CheckVisibility());
        AddCrafting(items);
        // OrderBy is stable: items of equal priority keep the order they were found in, with
        // crafting items last among them.
        return [.. items.OrderBy(x => x.Priority)];
    }

    static void Ask(List<ITutorialItem?> items, List<string> layers) => Overlay.Show(new()
    {
        Items = items,
        MessageKey = Message,
        OnShow = () => Switch(layers, true),
        OnFinished = () => Switch(layers, false),
    });

    /// <summary>Only what the tutorial has taught already, unless the player wants no tutorial.</summary>
    static List<string> FindLayers()
    {
        // The battle layers and movementHints need no lesson. Outside battle, with only the heal
        // step done and the tutorial enabled, the result is movementHints and heal.
        List<string> found = [];
        if (Game.World.battle.InBattle)
            found.AddRange([Game.World.HUD.MoveJoystick.IsActive ? "battleJoystick" : "battleCursors", "apHints"]);
        else
        {
            found.Add("movementHints");
            AddTaught(found, "radiation", TutorialRadiationStep.IsDone);
            AddTaught(found, "toxic", TutorialPoisonStep.IsDone);
            AddTaught(found, "hunger", TutorialHungerStep.IsDone);
            AddTaught(found, "reload", TutorialReloadStep.IsDone);
            AddTaught(found, "heal", TutorialHeal.IsDone);
            AddTaught(found, "lockpick", TutorialSafeStep.IsDone);
            AddTaught(found, "manual_attack", TutorialEggsStep.IsDone);
            AddTaught(found, "tnt", TutorialTntLoot.IsDone);
            AddTaught(found, "drags", TutorialDogFeedPrepareStep.IsDone);
        }
        AddTaught(found, "jam", TutorialJam.IsDone);
        return found;
    }

    static void AddTaught(List<string> layers, string layer, bool isDone)
    {
        if (isDone || GameSettings.GetTutorialDisable)
            layers.Add(layer);
    }

    static void Switch(List<string> layers, bool on)
    {
        foreach (var layer in layers)
            Overlay.SetHints(layer, on);
    }

    static void AddCrafting(List<ITutorialItem> items)
    {
        var bag = Game.World.HUD.Inventory;
        if (!bag.IsShown || !bag.IsCraftMode)
            return;
        Add(items, "craft_open");
        var recipe = bag.CraftInfoPanel;
        if (recipe == null || !recipe.SceneObject.ActiveInHierarchy)
            return;
        Add(items, recipe.IsInfoActive ? "craft_switchingr" : "craft_dragingr");
        Add(items, "craft_exit");
    }

    static void Add(List<ITutorialItem> items, string id)
    {
        // An id that isn't registered is skipped, so the list gets no null from here.
        if (Controler.GetItem(id) is { } item)
            items.Add(item);
    }
}
