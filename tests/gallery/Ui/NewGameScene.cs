/*
 * Makes a character through the menu's own buttons and follows it into the first level. Opener
 * waits for the menu's player to be ready, shows the creation page and removes itself. Check then
 * clicks through face, past, points and perks in an order where later steps rely on the points
 * left by earlier ones, and compares the finished player with those choices.
 */
using Xunit;
using Zelk.Engine;
using static Zelk.CharacterStats;

namespace Zelk.Gallery;

/// <summary>A character in the making: a face, a past, points to spend, and the person who comes of it by the fire.</summary>
public sealed class NewGameScene : MainMenuScene
{
    public override void Build()
    {
        base.Build();
        // Kept across scenes, because it has to outlast the loading of the menu to find the player
        // there.
        var opener = new SceneObject("Opener").Add<Opener>();
        App.Current.Scene.KeepAcrossScenes(opener.SceneObject);
    }

    public override void Check()
    {
        App.Current.RunFrames(120);
        var before = Game.World.PlayerName;
        Click("Who/Next");
        var portrait = Find("Ava").Get<Picture>()!;
        var nobody = portrait.Sprite;
        Click("Pasts/Ranger");
        Assert.NotSame(nobody, portrait.Sprite);
        Click("Strength/More");
        Click("Intelligence/Less");
        Click("Intelligence/Less");
        Assert.True(Find("Start").Get<Button>()!.Interactable);
        // Counted back from the final 4 at a point per click, intelligence goes 6, 5, 4 and now 3,
        // which is too low to start. One click up makes it 4 again, the perk takes it back to 3,
        // and the last click up restores 4.
        Click("Intelligence/Less");
        Assert.Equal((false, true), (Find("Start").Get<Button>()!.Interactable, Find("TooSimple").Active));
        Click("Intelligence/More");
        // The first perk costs a point of intelligence.
        Click("ToPerks");
        Click("PerkCard");
        Assert.False(Find("Start").Get<Button>()!.Interactable);
        Click("ToStatistics");
        Click("Intelligence/More");
        Assert.Equal(1, Game.World.freePerkPoints.Value);
        Click("Start");
        // The level's name alone isn't enough, as the player is read right after this and loading
        // must be over.
        Assert.True(App.Current.RunUntil(() => Game.World.LevelName == "TrainingCamp" && !Game.World.IsLevelLoading, 10));
        App.Current.RunFrames(10);
        var player = Game.World.PlayerCharacter!;
        var stats = player.Character.GetProtoStats()!;
        Assert.Equal(("BaseFemale6_Ranger", 6, 4, 5), (player.Character.creatureProto!.Name, stats.GetPrimaryValue(Primary.Strength), stats.GetPrimaryValue(Primary.Intelligence), stats.FreeStatPointsObservable.Value));
        Assert.True(player.HasPerk(Perk.Goon) && Game.World.PlayerName != before);
    }

    sealed class Opener : Component
    {
        protected override void OnStep()
        {
            if (Game.World == null || Game.World.PlayerCharacter is not { IsInited: true })
                return;
            Find("Creation").SetActive(true);
            SceneObject.Destroy();
        }
    }
}
