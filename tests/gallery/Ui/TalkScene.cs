using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Somebody is talked to.</summary>
public sealed class TalkScene() : CampView(17, interfaceToo: true)
{
    public override void Build()
    {
        base.Build();
        Game.World.mLevelName = "Camp";
        var player = Cast.Enter("Woman", "Player", new Vector3(43, 0, 39));
        player.StartRoutine(Open());
    }

    static IEnumerator<Wait> Open()
    {
        yield return Wait.Seconds(0.3f);
        var dialog = Game.World.HUD.Dialog;
        dialog.Begin();
        dialog.Init(App.Current.Assets.Load<Sprite>("Entities/Ava/ava7"), true, false, 1);
        dialog.UpdateName("Osip Varn");
        dialog.Phrase("Then your filters are finished. I can smell it from here. Nobody walks the Sallow Flats twice on one set.", "a");
        dialog.AddAnswer("What does this gauge look like?", true, () =>
        {
            dialog.Phrase("[He turns a cracked filter over in his fingers and sets it on the crate.]", "b");
            dialog.Phrase("I have two fresh ones. Pay for them, or bring me the gauge from the old pump house, and we are even.", "b");
            dialog.AddAnswer("Two filters. What do you want for them?", true, () => { }, "d");
            dialog.AddAnswer("The whole street drinks from that pump. Give us the filters first.", true, () => { }, "d");
            dialog.AddAnswer("Keep them. We will manage.", true, () => { }, "d");
            dialog.AddAnswer("Keep them. We will manage.", true, () => { }, "d");
        }, "c");
        yield return Wait.Seconds(0.5f);
        dialog.Choose(0);
    }
}
