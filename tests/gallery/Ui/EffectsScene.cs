/*
 * Shows a row of effect icons for one character and checks which appear, which vanish and what
 * happens when there are too many. Build puts up the row and starts Fill, which irradiates and
 * doses the player, hands her to the row and rests the pointer on the first icon. Check reads the
 * row's active children after running frames, since the icons follow the character only as frames
 * pass.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The icons of all that acts on a character, with the note of the first one open.</summary>
public sealed class EffectsScene : GalleryScene
{
    CharacterComponent player = null!;
    SceneObject row = null!;

    public override void Build()
    {
        // Nobody gets a taste for it.
        Rand.Seed(5);
        Cast.OpenWorld(10);
        player = Cast.Enter("Woman", "Player", new Vector3(5, 0, 5));
        // Holds the page's root just long enough to serve as parent; from the next line on it is
        // the effects row.
        row = new Page().Root;
        row = App.Current.Assets.Load<Template>("UI/Hud/Effects")!.Instantiate(row);
        player.StartRoutine(Fill());
    }

    public override void Check()
    {
        App.Current.RunFrames(60);
        Assert.Equal(["Radiation", "drunk", "strong"], Icons());
        var note = row.Find("Radiation/Note")!;
        Assert.Equal("Irradiated", note.Find("Header")!.Get<Label>()!.Text);
        Assert.True(note.Active);
        player.Character.ClearAnyEffects();
        App.Current.RunFrames(1);
        // Clearing the effects leaves radiation, which is kept as a value of its own and not in
        // the list of effects.
        Assert.Equal(["Radiation"], Icons());
        for (var i = 0; i < 12; i++)
            player.Character.Effects.Add(Begun("moonshine"));
        App.Current.RunFrames(1);
        // Twelve drinks and the radiation are more than the row shows: it stops at 11 icons and
        // puts up More for the rest.
        Assert.Equal((11, true), (Icons().Count(), row.Find("More")!.Active));
    }

    IEnumerable<string> Icons() => row.Children.Where(x => x.Active && x.Get<EffectIconView>() != null).Select(x => x.Name);

    Effect Begun(string name)
    {
        var effect = new Effect(App.Current.Assets.Load<EffectProto>("Entities/Effect/" + name)!);
        effect.Begin(player, null);
        return effect;
    }

    IEnumerator<Wait> Fill()
    {
        yield return Wait.NextFrame;
        var character = player.Character;
        character.Radiation!.Value = 600;
        // The level is worked out from the value just set, so this has to come second to tell the
        // observers the right one.
        character.Radiation.LevelObservable.Set((int)character.Radiation.Level);
        character.Effects.Add(Begun("moonshine"));
        character.Effects.Add(Begun("syringe"));
        row.Get<CharacterComponetStorage>()!.CharacterComponent.Set(player);
        yield return Wait.Seconds(0.2f);
        var icon = row.Find("Radiation")!;
        // The script is not run to its end here; it plays on as frames pass, and the long wait
        // keeps the pointer on the icon so that the note stays open.
        App.Current.Get<InputSource>().Play().MoveTo(Page.Middle(icon)).Wait(200);
    }
}
