/*
 * Hangs a plate over each animated figure in the camp, with different modes, health and chances,
 * and gives the plates back to their pool at the end. Show runs as a routine once the interface
 * exists and fills the list that Check reads. The Chinese scene reuses both: it runs the inherited
 * Show under another language and then writes its own texts on the plates.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.UI.Utils;
using Mode = Zelk.TargetInfoHUD.Mode;

namespace Zelk.Gallery;

/// <summary>Plates over targets: in words and in numbers, friends and foes, with stars, and the selected one in front.</summary>
public class PlatesScene() : CampView(15, interfaceToo: true)
{
    /// <summary>
    /// The rows are taken in turn by the number of plates made so far, so a seventh person would
    /// get the first row again.
    /// </summary>
    static readonly (Mode Mode, int Hp, int Chance, int Power)[] Known =
    [
        (Mode.CharacterHP, 27, 51, 1), (Mode.CharacterHP, 14, 64, 0), (Mode.HPBar, 40, 38, 0), (Mode.CharacterHP, 3, 17, 3),
        (Mode.HPBar, 23, 0, 2), (Mode.ObjectHP, 40, 95, 0),
    ];

    readonly List<TargetInfoHUD> plates = [];

    protected IReadOnlyList<TargetInfoHUD> Plates => plates;

    public override void Build()
    {
        base.Build();
        Game.World.StartRoutine(Show());
    }

    public override void Check()
    {
        App.Current.RunFrames(60);
        Assert.True(plates.Count > 3);
        // The plates must face the same way as the camera, or they would look slanted in the
        // picture.
        Assert.All(plates, x => Assert.Equal(0, (x.SceneObject.Forward - Camera.Main!.SceneObject.Forward).Length(), 0.001f));
        // Nothing in the world is in the pointer's way.
        var seen = Camera.Main!.WorldToScreen(plates[0].SceneObject.Position);
        Assert.False(UIHelper.CheckObjectsUnderPoint(new Vector2(seen.X, seen.Y)));
        foreach (var plate in plates)
            Game.World.HUD.GetTargetInfoPool.Release(plate);
        App.Current.RunFrames(40);
        // Released plates are switched off, not destroyed, which is why the list can still be read
        // here.
        Assert.All(plates, x => Assert.False(x.SceneObject.Active));
    }

    /// <summary>The interface is there once the game has started.</summary>
    protected virtual IEnumerator<Wait> Show()
    {
        yield return Wait.NextFrame;
        Localization.Setup("en", true);
        // Stays where the picture is taken from.
        var control = Camera.Main!.SceneObject.Add<CameraControl>();
        (control.Enabled, control._distance) = (false, 30);
        Game.World.cameraControl = control;
        foreach (var person in App.Current.Scene.FindAll<Animator>())
        {
            // The count is read before the plate is added and so is its index. Index 1 gets the
            // other size and weapon setting, and indices 2 and 5 get the teammate colour.
            var (mode, hp, chance, power) = Known[plates.Count % Known.Length];
            var plate = Game.World.HUD.GetTargetInfoPool.GetFreeTargetInfo()!;
            plate.Init(mode, 41, power, plates.Count % 3 == 2 ? PlayerHUD.DefaultTargetInfoTeammateColor : PlayerHUD.DefaultTargetInfoEnemyColor);
            plate.SetHP(hp);
            plate.SetCTH(chance);
            plate.SetTargetPosition(person.SceneObject.Position);
            plate.SetHpInfoSize(plates.Count == 1);
            plate.SetWeaponInfo("HuntingRifle", 3, 5, plates.Count == 1);
            plates.Add(plate);
        }
    }
}

/// <summary>Chinese letters have texts of their own.</summary>
public sealed class ChinesePlatesScene : PlatesScene
{
    protected override IEnumerator<Wait> Show()
    {
        yield return Wait.NextFrame;
        var before = Application.Language;
        // The language must be set while the plates are made, so it is put back only after the
        // inherited routine has ended.
        Application.Language = "zh";
        // Runs the inherited routine to its end within one frame. Its own wait is skipped, which
        // works because this method has already waited for the next frame.
        for (var rest = base.Show(); rest.MoveNext();)
        {
        }
        Application.Language = before;
        foreach (var plate in Plates)
        {
            plate.SceneObject.Find("Face/ChineseText")!.Get<Label>()!.Text = "受伤";
            plate.SceneObject.Find("Face/Chance/Below/ChineseWeapon")!.Get<Label>()!.Text = "猎枪 3/5";
        }
    }
}
