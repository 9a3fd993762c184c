/*
 * Opens a filled crate beside a stocked player, mainly to be looked at: the only check is that the
 * screen comes up. Build does all the stocking, so the Open routine has just to wait a little and
 * let the player use the crate, which shows the screen.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>What a crate holds, and the party's things beside it.</summary>
public sealed class LootScene : GalleryScene
{
    /// <summary>
    /// Six stacks, with the counts written as text in quotes, as LoadEntity is given them here.
    /// </summary>
    const string Goods = """
        {"class":"Chest","proto":"Crate","inventory":[
          {"class":"Item","proto":"Rope","count":"1"}, {"class":"Item","proto":"Gears","count":"7"}, {"class":"Item","proto":"Tokens","count":"60"},
          {"class":"Consumable","proto":"Medkit","count":"1"}, {"class":"Consumable","proto":"Tin","count":"4"}, {"class":"Weapon","proto":"Revolver","count":"1"} ]}
        """;

    CharacterComponent player = null!;
    ChestComponent crate = null!;

    static BarterHUD Screen => Game.World.HUD.Barter;

    public override int PictureFrames => 200;

    public override void Build()
    {
        _ = new Yard(new Vector3(11, 17, -5), new Vector3(11, 0, 9), 38);
        Cast.OpenWorld();
        player = Cast.Enter("Woman", "Player", new Vector3(9, 0, 9), 90, "Machete");
        foreach (var (kind, count) in new[] { ("Item/Tokens", 214), ("Consumable/Bandage", 5), ("Consumable/Water", 3), ("Item/Lockpicks", 1) })
            player.Character.Inventory.Add(Cast.Make(kind, count), false);
        crate = App.Current.Assets.Load<Template>("Entities/Chest/Crate")!.Instantiate(new Vector3(13, 0, 9), Quaternion.Identity).Get<ChestComponent>()!;
        // The goods must be in before the crate is used, since Open relies on it being full.
        crate.LoadEntity(Goods);
        player.StartRoutine(Open());
    }

    public override void Check()
    {
        // Enough frames for the 0.3 seconds of waiting and for the screen to open after it.
        App.Current.RunFrames(120);
        Assert.True(Screen.IsShown);
    }

    IEnumerator<Wait> Open()
    {
        yield return Wait.Seconds(0.3f);
        crate.Use(player);
    }
}
