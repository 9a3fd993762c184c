/*
 * Checks that a person goes to sleep, gets up and is saved asleep, using the stock game and the
 * stock Man. The constructor sets up the language, the game and the grid before the sleeper, then
 * loads its record and runs a few frames. ToSleep with false as second argument plays the way into
 * bed, so the test waits for InSleep; with true it happens at once.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

/// <summary>Real bodies, since their movements decide when somebody sleeps.</summary>
public sealed class SleepTests : IDisposable
{
    readonly App app = new(new HeadlessHost(), ProjectFolder.Content);
    readonly CharacterComponent sleeper;

    public SleepTests()
    {
        Localization.Setup("en", true);
        app.Assets.Load<Template>("Game")!.Instantiate();
        TestWorld.Level(8, walkable: true);
        sleeper = app.Assets.Load<Template>("Entities/Creature/Man")!.Instantiate(new Vector3(5, 0, 5), Quaternion.Identity).Get<CharacterComponent>()!;
        sleeper.LoadEntity("""{"class":"Character","proto":"Man","character":"Settler"}""");
        app.RunFrames(5);
    }

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(60, false)]
    [InlineData(180, true)]
    public void An_order_gets_a_sleeper_out_of_bed(float along, bool mirror)
    {
        // The rotation says which way the sleeper lies, and the object itself has to turn to it.
        sleeper.ToSleep(Rotations.Yaw(along), false, mirror);
        Assert.True(app.RunUntil(() => sleeper.InSleep, 10));
        Assert.Equal(along, sleeper.SceneObject.Euler.Y, 1f);
        Assert.True(sleeper.InSleepState && sleeper.Character.HasKey("_SLEEPING"));
        app.RunFrames(2);
        var body = sleeper.Get<CapsuleCollider>()!;
        // The capsule must follow the body down, or a sleeper couldn't be found by it.
        Assert.True(body.Bounds.Contains(sleeper.Skeleton!.HipsLink!.Position));
        sleeper.MoveTo(new Vector3(11, 0, 5), 0, false);
        // Both the state and the saved key go with the order itself, before a frame has run.
        Assert.False(sleeper.InSleepState || sleeper.Character.HasKey("_SLEEPING"));
        // The goal at x = 11 lies in column 5, as cells are 2 wide.
        Assert.True(app.RunUntil(() => sleeper._cell.X == 5, 20));
        // The capsule has its walking height, so nothing of the lying shape is left.
        Assert.Equal(3.8f, body.Height);
    }

    [Fact]
    public void Scripts_lay_people_down_and_raise_them_at_once()
    {
        sleeper.ToSleep(Rotations.Yaw(90), true, false);
        app.RunFrames(2);
        Assert.Equal((true, 90f), (sleeper.InSleep, MathF.Round(sleeper.SceneObject.Euler.Y)));
        app.RunFrames(10);
        Assert.True(sleeper.Get<CapsuleCollider>()!.Bounds.Contains(sleeper.Skeleton!.HipsLink!.Position), "nobody finds a sleeper");
        sleeper.Wakeup(true);
        app.RunFrames(30);
        Assert.True(sleeper.InIdleState);
    }
    [Theory]
    [InlineData(false, "Bed")]
    [InlineData(true, "Bed2")]
    public void Sleepers_lie_where_they_lay_when_they_were_saved(bool mirror, string bed)
    {
        sleeper.ToSleep(Rotations.Yaw(90), true, mirror);
        var record = Entity.SaveToString(sleeper.Character);
        sleeper.SceneObject.DestroyNow();
        // Off the middle of its cell, (9, 9), so a sleeper moved there on loading would be
        // noticed.
        var place = new Vector3(8.5f, 0, 9.8f);
        var saved = app.Assets.Load<Template>("Entities/Creature/Man")!.Instantiate(place, Rotations.Yaw(90)).Get<CharacterComponent>()!;
        saved.LoadEntity(record);
        app.RunFrames(3);
        // ToSleep isn't called on the new character: the record alone brings back the sleep and
        // the side, with Bed2 for the mirrored one.
        Assert.Equal((bed, place, true), (saved.Animation!.CurrentState().Name, saved.Position, saved.InSleepState));
    }
}
