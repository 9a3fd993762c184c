using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Haze where the camp's land ends; in its middle nothing is drawn for it.</summary>
public sealed class OutskirtsScene() : VisitScene(15, new Vector3(5, 0, 69))
{
    public override void Check()
    {
        Arrive();
        App.Current.RunFrames(60);
        var haze = App.Current.Scene.FindFirst<AtmosphereEffect>()!;
        Assert.True(haze.IsSeen);
        Player.Teleport(new Vector3(43, 0, 35), true, false);
        Game.World.Player!.CameraSnap = true;
        App.Current.RunFrames(60);
        Assert.False(haze.IsSeen);
    }
}
