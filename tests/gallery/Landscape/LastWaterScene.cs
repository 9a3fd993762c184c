using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The last water of the basin in the evening: eggs, a lifeguard, and a diver without a lake.</summary>
public sealed class LastWaterScene() : VisitScene(17, new Vector3(35, 0, 29), level: "LastWater")
{
    public override void Check()
    {
        Arrive();
        Assert.False(Game.World.battle.InBattle, "whoever comes may look around first");
        Player.DoDialog(App.Current.Scene.Find("Havel")!, null);
        Assert.True(App.Current.RunUntil(() => Game.World.HUD.Dialog.InDialog, 5));
    }
}
