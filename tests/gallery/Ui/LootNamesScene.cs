/*
 * Drops six things around the player, turns on their name labels and tries what a label can do: a
 * held press opens a ring of choices, a click sends her to fetch the thing. Scatter does the
 * dropping and taps the key, so Check runs frames before it counts. Labels are counted by their
 * active state, which the toggle button and the Alt key both change.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Things on the ground have names while the player looks for loot, and a click on a name goes for the thing.</summary>
public sealed class LootNamesScene() : CampView(17, interfaceToo: true)
{
    static readonly string[] Things = ["Item/Rope", "Consumable/Medkit", "Weapon/Machete", "Ammo/Ammo_9mm", "Consumable/Tin", "Item/Radio"];

    static SceneObject Names => Game.World.HUD.SceneObject.Find("Game/LootNames")!;

    static SceneObject Switch => Game.World.HUD.SceneObject.Find("Game/Instruments/LootToggle")!;

    public override void Build()
    {
        base.Build();
        Cast.Enter("Woman", "Player", App.Current.Scene.Find("EnterPoint")!.Position);
        Game.World.StartRoutine(Scatter());
    }

    public override void Check()
    {
        App.Current.RunFrames(90);
        Assert.Equal(Things.Length, Shown().Count());
        // Scatter only tapped the key, so this shows that the button on screen follows it.
        Assert.True(Switch.Get<Toggle>()!.IsOn);
        var bag = Game.World.PlayerCharacter!.Character.Inventory;
        var rope = Shown().First(x => x.GetInChildren<Label>()!.Text == "Rope");
        // A press that is held asks what to do with the thing, and the ring ends with the press.
        var held = Page.Play().MoveTo(Page.Middle(rope)).Press(KeyCode.MouseLeft).Wait(60).Release(KeyCode.MouseLeft);
        // The script waits 60 with the button down, and 50 frames land inside that hold, so the
        // ring can be seen before Run plays the release.
        App.Current.RunFrames(50);
        Assert.True(Game.World.HUD.ContextMenu.IsShown);
        held.Run();
        Assert.False(Game.World.HUD.ContextMenu.IsActive);
        App.Current.RunFrames(10);
        Page.Play().Click(Page.Middle(rope)).Run();
        // She has to walk there and pick it up, which takes far longer than the click.
        App.Current.RunFrames(200);
        Assert.Contains(bag.GetItems(), x => x.Prototype!.Name == "Rope");
        Assert.Equal(Things.Length - 1, Shown().Count());

        Page.Play().Click(Page.Middle(Switch)).Run();
        App.Current.RunFrames(3);
        Assert.Empty(Shown());
        Page.Play().Tap(KeyCode.LeftAlt).Run();
        App.Current.RunFrames(3);
        Assert.NotEmpty(Shown());
    }

    /// <summary>
    /// Evaluated anew at each call, so every count sees the labels as they are at that moment.
    /// </summary>
    static IEnumerable<SceneObject> Shown() => Names.Children.Where(x => x.Active);

    static IEnumerator<Wait> Scatter()
    {
        yield return Wait.Seconds(0.5f);
        foreach (var thing in Things)
            Game.World.PlayerCharacter!.DropItem(Cast.Make(thing));
        // The things get a moment on the ground before the names are asked for.
        yield return Wait.Seconds(0.3f);
        Page.Play().Tap(KeyCode.LeftAlt);
    }
}
