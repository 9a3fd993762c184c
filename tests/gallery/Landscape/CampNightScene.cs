using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The camp at eleven at night: two sleep in their hut, the others sit by the fire and talk. Nobody aims at anything.</summary>
public sealed class CampNightScene() : VisitScene(23, new Vector3(41, 0, 39))
{
    public override int PictureFrames => 400;

    public override void Check()
    {
        Arrive();
        Assert.True(App.Current.RunUntil(() => (PoseOf("Cook"), PoseOf("Scout")) == ("Bed", "Sit_Guard"), 5), $"the cook does {PoseOf("Cook")}, the scout {PoseOf("Scout")}");

        // Whoever was woken stays up for a talk, and goes back to bed.
        Find("Cook").Wakeup(false);
        Assert.True(App.Current.RunUntil(() => PoseOf("Cook") != "Bed", 5));
        Assert.True(App.Current.RunUntil(() => PoseOf("Cook") == "Bed", 50), "the cook stays up");

        Game.World.worldTime.SetStartWorldTime(WorldTime.ToTime(31, WorldTime.TimeMode.Hour));
        Assert.True(App.Current.RunUntil(() => (PoseOf("Cook"), PoseOf("Scout")) == ("Work_Stir", "Kneel_Aim"), 10), "nobody gets up in the morning");
    }

    static CharacterComponent Find(string name) => Game.World.FindCharacterByName(name)!;

    static string PoseOf(string name) => Find(name).Animation!.CurrentState().Name;
}
