/*
 * Tries fishing at the pond with a rod, then without one. Prepare puts the rod into the hand and
 * starts Begin, which makes a first attempt after half a second. Check goes on trying until two
 * fish are caught or 60 attempts are used up, then empties the hand and expects a refusal in the
 * log.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>With a rod in the hand one tries one's luck at the landing's pond; without one there is nothing to be had.</summary>
public sealed class FishingScene() : VisitScene(10, new Vector3(31, 0, 25), level: "Landing")
{
    static FishingComponent Pond => App.Current.Scene.FindFirst<FishingComponent>()!;

    static Character Angler => Player.Character;

    /// <summary>
    /// Adds up the counts and not the entries, so two fish in one stack are two.
    /// </summary>
    static int Fish => Angler.Inventory.GetItems().Where(x => x.Prototype!.Name == "Fish").Sum(x => x.Count);

    public override int PictureFrames => 430;

    public override void Check()
    {
        Arrive();
        // Some bite, and some don't.
        for (var i = 0; i < 60 && Angler.results.GetData(CharacterResults.Data.CatchFish) < 2; i++)
        {
            // An attempt begins when the last animation is over. The second wait, for the new one
            // to start, is needed too, or the next round could take the pause before it for its
            // end.
            App.Current.RunUntil(() => !Player.InWaitAnimation, 10);
            Try();
            App.Current.RunUntil(() => Player.InWaitAnimation, 10);
        }
        App.Current.RunUntil(() => !Player.InWaitAnimation, 10);
        Assert.True(Fish >= 2);
        Assert.Equal(Fish, Angler.results.GetData(CharacterResults.Data.CatchFish));
        // Empties the very slot that is in use, so the next attempt is made without a rod.
        Angler.MainItem[Angler.MainItemIndex] = null;
        Try();
        App.Current.RunFrames(60);
        Assert.Equal((false, "You need a fishing rod in your hand."), (Player.InWaitAnimation, Game.World.HUD.Log.Lines[^1]));
    }

    protected override void Prepare()
    {
        Angler.MainItem[Angler.MainItemIndex] = Zelk.Console.CreateItem("Entities/Item/FishingRod");
        Player.InvalidateWeapon(false, null);
        Player.StartRoutine(Begin());
    }

    static IEnumerator<Wait> Begin()
    {
        yield return Wait.Seconds(0.5f);
        Try();
    }

    static void Try()
    {
        Game.World.Player!.DefultMenuAction = ContextMenuHUD.MenuType.Use;
        Pond.Use(Player);
    }
}
