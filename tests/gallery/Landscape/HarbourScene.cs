using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The street before dusk, where an old man keeps a harbour without water.</summary>
public sealed class HarbourScene() : VisitScene(17, new Vector3(21, 0, 43), level: "Street")
{
    public override void Check()
    {
        Arrive();
        App.Current.RunFrames(30);
        Assert.False(Game.World.battle.InBattle, "the strays have not seen anybody yet");
        Player.DoDialog(App.Current.Scene.Find("Keeper")!, null);
        App.Current.RunFrames(60);
        Assert.True(Game.World.HUD.Dialog.InDialog);
    }
}
