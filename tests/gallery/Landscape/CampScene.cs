/*
 * Brings the player to the camp and sets off one remark after another, waiting for each to appear.
 * Arrive has to come first, since the rest needs the player in place. Hear compares the texts on
 * show with the translated keys, so it works in whichever language is set.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>People of the camp speak up: at the gate, in the line of fire, at the stores. So does the radio.</summary>
public sealed class CampScene() : VisitScene(14, new Vector3(49, 0, 39))
{
    public override int PictureFrames => 400;

    public override void Check()
    {
        Arrive();
        Assert.True(Hear("guard.first"), "the guard greets nobody");
        Player.Teleport(new Vector3(47, 0, 33), true, false);
        Assert.True(Hear("scout.behind", "scout.target"), "the scout lets people walk into the line of fire");
        // Reports the opened lock directly, without the player opening the chest.
        Game.World.gameEvents.OnLockInteract(Find("Stores").Get<ChestComponent>()!, GameEvents.LockInteractEventType.LockOpen);
        Assert.True(Hear("cook.stores"), "the cook counts no tins");
        // The same action twice has to bring two different lines.
        for (var i = 0; i < 2; i++)
        {
            Game.World.Player!.DefultMenuAction = ContextMenuHUD.MenuType.Use;
            Find("Radio").Get<InteractiveComponent>()!.Use(Player);
            Assert.True(Hear(i == 0 ? "radio.first" : "radio.second"), "the radio does not count");
            App.Current.RunFrames(240);
        }
    }

    /// <summary>
    /// Any one of the keys is enough.
    /// </summary>
    static bool Hear(params string[] keys)
    {
        var lines = keys.Select(x => Localization.Translate("#camp." + x)).ToArray();
        return App.Current.RunUntil(() => App.Current.Scene.FindAll<WhoopText>().Any(x => lines.Contains(x.Text)), 15);
    }

    static SceneObject Find(string name) => GameUtils.FindHierarchicalObject(name)!;
}
