/*
 * Walks the player into three places of the same level and reads what they do. Radiation has to
 * raise the dose within 60 frames and stop once the player has left, and the fumes have to raise
 * toxins in the same time. Indoors, a roof is reduced to its shadow and one skylight comes on
 * while the player is below, both by teleport and by walking in through the door.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Glowing dust, and a counter that clicks.</summary>
public sealed class RadiationScene() : VisitScene(12, new Vector3(27, 0, 31))
{
    public override void Check()
    {
        Arrive();
        App.Current.RunFrames(60);
        var dose = Player.Character.Radiation!.Value;
        Assert.InRange(dose, 1, 60);
        Assert.True(RadArrowHUD.InRadius(Player, out var power) > 0 && power > 0.5f);
        Player.Teleport(new Vector3(43, 0, 35), true, false);
        App.Current.RunFrames(2);
        // Read anew two frames after the teleport, so that whatever is added while the player
        // leaves doesn't spoil the comparison over the next 30 frames.
        dose = Player.Character.Radiation.Value;
        App.Current.RunFrames(30);
        Assert.Equal(dose, Player.Character.Radiation.Value);
    }
}

/// <summary>Green fumes over a pool beside the road.</summary>
public sealed class ToxinsScene() : VisitScene(12, new Vector3(63, 0, 41))
{
    public override void Check()
    {
        Arrive();
        App.Current.RunFrames(60);
        Assert.InRange(Player.Character.Toxic!.Value, 1, 30);
    }
}

/// <summary>The roof of the workshop goes while the player is below it, and its shadow stays; daylight makes up for that.</summary>
public sealed class IndoorsScene() : VisitScene(12, new Vector3(49, 0, 47))
{
    public override void Check()
    {
        Arrive();
        App.Current.RunFrames(5);
        Assert.Equal([ShadowMode.Only, ShadowMode.On], Roofs());
        Assert.Equal(1, LitRooms());
        Player.Teleport(new Vector3(43, 0, 35), true, false);
        App.Current.RunFrames(5);
        Assert.Equal([ShadowMode.On, ShadowMode.On], Roofs());
        Assert.Equal(0, LitRooms());
        // It is shut to strangers.
        var door = App.Current.Scene.Find("Workshop_Door")!.Get<DoorComponent>()!;
        door.door!.lockLevel = 0;
        door.Use(Player);
        Assert.True(App.Current.RunUntil(() => door.IsOpen && Player.IsIdle, 30), "the door sticks");
        Player.MoveTo(new Vector3(49, 0, 49), 0, true);
        Assert.True(App.Current.RunUntil(() => Roofs().First() == ShadowMode.Only && Player.IsIdle, 30));
    }

    static int LitRooms() => App.Current.Scene.FindAll<Skylight>().Count(x => x.Get<Light>()!.Enabled);

    /// <summary>
    /// Sorted by distance from the place where the visit starts, so the first entry is the roof
    /// over the player and the second the other one; Check relies on that order.
    /// </summary>
    static IEnumerable<ShadowMode> Roofs() => App.Current.Scene.FindAll<AutoOverlap>()
        .OrderBy(x => Vector3.Distance(x.Position, new Vector3(49, 0, 47))).Select(x => x.SceneObject.GetInChildren<MeshRenderer>()!.Shadows);
}
