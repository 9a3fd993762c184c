/*
 * Starts a game from the main menu and takes it to the world map in a coroutine that runs on the
 * Visit object. That object is also the signal between the two halves: Go destroys it as its last
 * step, and Arrive runs frames until it is gone. Prepare comes just before that and is what a
 * derived scene replaces: the base picks the street on the map, the encounter scene opens an
 * encounter.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The party has left the camp and walks over the map of the world.</summary>
public class JourneyScene : GalleryScene
{
    const int Hour = 11;

    public override int PictureFrames => 420;

    protected static CharacterComponent Player => Game.World.PlayerCharacter!;

    public override void Build()
    {
        App.Current.Assets.Load<Template>("Scenes/MainMenu")!.Instantiate();
        new SceneObject("Visit").Add<Visit>().StartRoutine(Go());
    }

    public override void Check()
    {
        Arrive();
        var (start, time) = (Player.Position, Game.World.worldTime.Time);
        Page.Play().Click(Page.Middle(Find("GoStreet"))).Run();
        Assert.True(App.Current.RunUntil(() => Vector3.Distance(Player.Position, start) > 14, 20), "nobody sets out");
        // The difference is in milliseconds of world time; divided by MinuteInMs, the walk has to
        // cost between 5 and 60 minutes.
        Assert.InRange((Game.World.worldTime.Time - time) / WorldTime.MinuteInMs, 5, 60);
    }

    protected static void Arrive() => App.Current.RunUntil(() => App.Current.Scene.Find("Visit") == null, 20);

    protected static SceneObject Find(string name) => App.Current.Scene.Find(name)!;

    protected virtual void Prepare() => App.Current.Scene.FindFirst<WorldMapView>()!.OnMapClick("Street");

    IEnumerator<Wait> Go()
    {
        yield return Wait.Until(() => Game.World is { PlayerCharacter.IsInited: true });
        var world = Game.World;
        world.worldTime.SetStartWorldTime(WorldTime.ToTime(Hour, WorldTime.TimeMode.Hour));
        world.HUD.ShowLoadingSplash(false, false, false, fastForward: true);
        world.NewGame(true);
        world.SetWorldPos(21, 38);
        world.NextLevel("WorldMap", "_WorldMap", false, false);
        yield return Wait.Until(() => world.IsOnWorldMap && !world.IsLevelLoading);
        App.Current.Scene.FindFirst<EnvironmentLevel>()!.weatherMode = WeatherMode.Clear;
        App.Current.Scene.FindFirst<EnvironmentLevel>()!.ApplyFog(false);
        Game.World.TutorialController.Skip(Player);
        yield return Wait.NextFrame;
        Prepare();
        Find("Visit").Destroy();
    }

    sealed class Visit : Component;
}

/// <summary>Somebody stands in its way.</summary>
public sealed class EncounterScene : JourneyScene
{
    /// <summary>
    /// Inactive objects have to be included, since the last check looks at the encounter after it
    /// has closed.
    /// </summary>
    static Encounter Met => App.Current.Scene.FindFirst<Encounter>(inactiveToo: true)!;

    public override void Check()
    {
        Arrive();
        App.Current.RunFrames(30);
        Assert.Equal((true, true), (Met.SceneObject.Active, Game.World.Player!.LockInput));
        Page.Play().Click(Page.Middle(Find("Answer3"))).Run();
        // The old choices must be gone before Answer1 is clicked, or that click would still belong
        // to the first question.
        Assert.True(App.Current.Scene.Find("Answer2") == null, "the answer changes nothing");
        Page.Play().Click(Page.Middle(Find("Answer1"))).Run();
        Assert.Equal((false, false), (Met.SceneObject.Active, Game.World.Player!.LockInput));
    }

    protected override void Prepare()
    {
        // Of all that may happen on the way, the bus across the road.
        var money = (Item)Game.World.m_MoneyProto!.CreateEntity()!;
        money.Count = 40;
        Player.Character.Inventory.Add(money, false);
        Player.Character.AddKeyValue("_ENC_CPR_STRAYS", "100000");
        // Seeded directly before Show, so that whatever Show draws from Rand doesn't depend on
        // earlier draws.
        Rand.Seed(1);
        Met.Show();
    }
}
