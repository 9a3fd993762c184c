using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Further down the street somebody steps out and speaks, before anybody shoots.</summary>
public sealed class TollScene() : VisitScene(16, new Vector3(31, 0, 43), level: "Street")
{
    public override int PictureFrames => 420;

    public override void Check()
    {
        Arrive();
        Assert.True(App.Current.RunUntil(() => Game.World.HUD.Dialog.InDialog, 5), "nobody speaks up");
        Assert.False(Game.World.battle.InBattle);
    }
}
