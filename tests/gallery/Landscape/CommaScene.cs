/*
 * Lets the dog follow the player and then fight a stray beside him. Prepare makes her a team mate,
 * places her and dresses her; Check arrives, waits for her to come near and starts the battle.
 * Skip then passes the player's turns until her results change.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The camp's dog comes along in gear of her own, and bites for the party.</summary>
public sealed class CommaScene() : VisitScene(16, new Vector3(63, 0, 33))
{
    static CharacterComponent Comma => GameUtils.FindHierarchicalObject("Dog")!.Get<CharacterComponent>()!;

    public override void Check()
    {
        Arrive();
        App.Current.RunFrames(60);
        Assert.True(App.Current.RunUntil(() => Vector3.Distance(Comma.Position, Player.Position) < 7, 15), "she stays behind");
        var stray = Cast.Enter("Stray", "Stray", new Vector3(65, 0, 27));
        stray.Character.fraction = "strays";
        App.Current.RunFrames(2);
        // Taken before the battle, so that only a rise during it counts.
        var (world, before) = (Game.World, Comma.Character.results.GetData(CharacterResults.Data.DamageTaken));
        world.battle.ToBattle(Player, false);
        world.battle.ToBattle(stray, false);
        world.battle.ToBattle(Comma, false);
        // Skip comes first in the condition so that it runs at each poll; behind the comparison it
        // would never run while the value stands still.
        Assert.True(App.Current.RunUntil(() => Skip() && Comma.Character.results.GetData(CharacterResults.Data.DamageTaken) > before, 90), "she only looks on");
    }

    protected override void Prepare()
    {
        Comma.Entity!.AddKeyValue("FED", $"{Game.World.worldTime.Time}");
        Comma.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        Comma.Teleport(new Vector3(65, 0, 31), true, false);
        (Comma.Character.Armor, Comma.Character.Rucksack) = ((Uniform)Cast.Make("Uniform/DogHarness"), (Uniform)Cast.Make("Uniform/Saddlebags"));
        Comma.InvalidateAllSlots(false);
    }

    /// <summary>The player looks on.</summary>
    static bool Skip()
    {
        // Without action points the player does nothing in his turn; the points are left alone in
        // the turns of others.
        if (Game.World.battle.IsOwnTurn(Player))
            Player.Character.AP = 0;
        return true;
    }
}
