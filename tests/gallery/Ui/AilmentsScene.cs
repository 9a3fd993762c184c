/*
 * Opens the bag of a character with radiation and two effects, and checks the row of pictures and
 * the hint that explains them. Build starts the Open routine, which sets the ailments only after a
 * short wait and leaves the pointer on the first picture, so Check lets 60 frames pass before it
 * looks. The first half reads the hint under the pointer, the second walks the pictures with a
 * gamepad button.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The bag of somebody poisoned, drunk and irradiated: small pictures say so, and each explains itself.</summary>
public sealed class AilmentsScene : GalleryScene
{
    CharacterComponent player = null!;

    static SceneObject Strip => Game.World.HUD.Inventory.SceneObject.Find("Person/Effects")!;

    static SceneObject Hint => Game.World.HUD.Inventory.SceneObject.Find("Hint")!;

    public override void Build()
    {
        Rand.Seed(5);
        Cast.OpenWorld(10);
        App.Current.Assets.Load<Template>("Camera")!.Instantiate();
        player = Cast.Enter("Woman", "Player", new Vector3(5, 0, 5));
        player.StartRoutine(Open());
    }

    public override void Check()
    {
        App.Current.RunFrames(60);
        Assert.Equal(3, Strip.Children.Count);
        Assert.Contains("Irradiated", Told(), StringComparison.Ordinal);
        player.Character.ClearAnyEffects();
        App.Current.RunFrames(2);
        // Radiation isn't among the effects cleared, so its picture stays.
        Assert.Single(Strip.Children);

        // The first press of a gamepad shows a picture, the next one goes on; past the last it begins anew.
        player.Character.Effects.Add(Begun("syringe"));
        Page.Play().MoveTo(new(5, 5)).Run();
        InputManager.SetInputType(InputType.Xbox);
        App.Current.RunFrames(2);
        Assert.False(Hint.Active);
        Press();
        Assert.Contains("Irradiated", Told(), StringComparison.Ordinal);
        Press();
        Assert.DoesNotContain("Irradiated", Told(), StringComparison.Ordinal);
        // Two pictures are left, radiation and syringe, so the third press is back at the first.
        Press();
        Assert.Contains("Irradiated", Told(), StringComparison.Ordinal);
        // With no further press the hint goes away by itself.
        App.Current.RunFrames(260);
        Assert.False(Hint.Active);
        // The input type is static and outlives the scene, so it is put back for whatever runs
        // next.
        InputManager.SetInputType(InputType.KeyMouse);
    }

    static string Told() => Hint.Active ? Hint.GetInChildren<Label>()!.Text : "";

    static void Press()
    {
        Page.Play().Tap(KeyCode.GamepadRightBumper).Run();
        App.Current.RunFrames(2);
    }

    Effect Begun(string name)
    {
        var effect = new Effect(App.Current.Assets.Load<EffectProto>("Entities/Effect/" + name)!);
        effect.Begin(player, null);
        return effect;
    }

    IEnumerator<Wait> Open()
    {
        yield return Wait.Seconds(0.2f);
        var character = player.Character;
        character.Radiation!.Value = 600;
        character.Radiation.LevelObservable.Set((int)character.Radiation.Level);
        character.Effects.Add(Begun("moonshine"));
        character.Effects.Add(Begun("syringe"));
        Game.World.HUD.ShowInventory();
        yield return Wait.RealSeconds(0.3f);
        Page.Play().MoveTo(Page.Middle(Strip.Children[0])).Wait(400);
    }
}
