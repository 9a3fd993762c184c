using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The first turn of a first battle: two popups, one after the other, lead through the controls.</summary>
public sealed class TutorialScene : GalleryScene
{
    static readonly Vector3 Middle = new(21, 0, 21);

    CharacterComponent player = null!;
    CharacterComponent stray = null!;

    static TutorialOverlay Overlay => Game.World.HUD.TutorialOverlay;

    public override int PictureFrames => 290;

    public override void Build()
    {
        Surroundings.Current.SetHour(16.8f);
        Cast.OpenWorld(20);
        Game.World.mLevelName = "Yard";
        App.Current.Assets.Load<Template>("Camera")!.Instantiate(Middle, Quaternion.Identity);
        player = Cast.Enter("Woman", "Player", Middle + new Vector3(-4, 0, 0), 90, "Revolver");
        stray = Cast.Enter("Man", "Stray", Middle + new Vector3(6, 0, 2), -90);
        player.StartRoutine(Begin());
    }

    public override void Check()
    {
        App.Current.RunFrames(200);
        Assert.True(Overlay.IsShown);
    }

    IEnumerator<Wait> Begin()
    {
        yield return Wait.NextFrame;
        stray.Character.SetRelationship(0);
        Game.World.battle.ToBattle(stray, false);
        Game.World.battle.ToBattle(player, false);
    }
}
