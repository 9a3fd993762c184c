/*
 * Opens the character sheet of a prepared player and tests its points, its steering by controller,
 * the specialisations, the perks and the list of deeds. SheetScene builds the world and starts the
 * virtual Play as a routine; the derived scenes here keep that Build and replace Play, to reach
 * another page, and Check, to test it. Play advances during the first 100 frames of Check, so its
 * waits have to fit into them. Find and Click reach parts of the sheet by name, without the
 * pointer.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Xunit;
using Zelk.Engine;
using static Zelk.CharacterStats;

namespace Zelk.Gallery;

/// <summary>A character's sheet after two levels, opened with its key, with points spent by the mouse.</summary>
public class SheetScene : GalleryScene
{
    protected static CharStatsHUD Sheet => Game.World.HUD.m_CharStats;

    protected static CharacterProtoStats Stats => Game.World.PlayerCharacter!.Character.GetProtoStats()!;

    public override int PictureFrames => 120;

    public override void Build()
    {
        _ = new Yard(new Vector3(11, 17, -5), new Vector3(11, 0, 9), 38);
        Cast.OpenWorld();
        var player = Cast.Enter("Woman", "Player", new Vector3(9, 0, 9), 90, "Machete");
        var mate = Cast.Enter("Dog", "Dog", new Vector3(13, 0, 9));
        mate.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        foreach (var perk in new[] { Perk.Pathfinder, Perk.HobbyEngineer, Perk.Ascetic, Perk.FrequentShooter })
            player.Character.GetProtoStats()!.PerksObservable.Add(perk);
        player.Character.GetProtoStats()!.FreeStatPointsObservable.Set(2);
        // Enough for level 3, which Check expects.
        player.Character.GetProtoStats()!.ExperiencePointsObservable.Set(1700);
        player.StartRoutine(Play());
    }

    public override void Check()
    {
        App.Current.RunFrames(100);
        Assert.True(Sheet.IsShown);
        Assert.Equal(3, Stats.GetValueObservable(Stat.Level).Value);
        Assert.Equal(6, Stats.GetPrimaryValue(Primary.Agility));
        // From here the sheet is steered by controller. The input type is global, so it is set
        // back at the end.
        InputManager.SetInputType(InputType.Xbox);
        Zelk.Engine.Ui.ShowsSelection = true;
        // The stick moves from what is selected, so a starting point is chosen by code.
        Find("Endurance").Find("More")!.Get<Button>()!.Select();
        App.Current.RunFrames(3);
        // The place is copied before the stick moves; a smaller Y afterwards shows that the hint
        // went down with the selection.
        var (hint, place) = (Find("Hint"), Find("Hint").Position);
        Assert.StartsWith("<b>Endurance</b>", hint.GetInChildren<Label>()!.Text, StringComparison.Ordinal);
        // The stick goes back to 0 after each push, so one push makes one step: from Endurance to
        // Charisma.
        Page.Play().Push(InputAxis.LeftStickY, -1).Wait(2).Push(InputAxis.LeftStickY, 0).Wait(2).Run();
        Assert.StartsWith("<b>Charisma</b>", hint.GetInChildren<Label>()!.Text, StringComparison.Ordinal);
        Assert.True(hint.Position.Y < place.Y);
        Find("Agility").Find("More")!.Get<Button>()!.Select();
        Page.Play().Wait(2).Push(InputAxis.LeftStickX, -1).Wait(2).Push(InputAxis.LeftStickX, 0).Wait(2).Run();
        Assert.Equal(("Less", true), (Zelk.Engine.Ui.Selected!.Name, hint.Active));
        // Without points there is still something to read.
        Stats.FreeStatPointsObservable.Set(0);
        Page.Play().Wait(2).Push(InputAxis.LeftStickY, -1).Wait(2).Push(InputAxis.LeftStickY, 0).Wait(2).Run();
        // With no points to spend, the selection rests on the row itself, named "Luck", and not on
        // a "More" or "Less" button within it.
        Assert.Equal(("Luck", true), (Zelk.Engine.Ui.Selected!.Name, Find("Luck/Chosen").Active));
        Assert.StartsWith("<b>Luck</b>", hint.GetInChildren<Label>()!.Text, StringComparison.Ordinal);
        InputManager.SetInputType(InputType.KeyMouse);
    }

    /// <summary>
    /// Build starts whichever version the scene has, so an override changes the page that is
    /// reached without repeating the preparation.
    /// </summary>
    protected virtual IEnumerator<Wait> Play()
    {
        yield return Wait.RealSeconds(0.3f);
        Game.World.HUD.ShowCharacter();
        yield return Wait.RealSeconds(0.4f);
        Click("Agility/More");
        Find("Agility").Get<StatValueHUD>()!.HideInfo();
        Click("Sneak/More");
    }

    protected static void Click(string path) => Find(path).Get<Button>()!.Click();

    /// <summary>
    /// Finds the first part of the path by name at any depth of the sheet, hidden nodes included,
    /// and the rest as a path below it. "SP_MasterMelee/Rim/Cover" splits once, into
    /// "SP_MasterMelee" and "Rim/Cover". An unknown first name throws; where a name occurs twice,
    /// the first match wins.
    /// </summary>
    protected static SceneObject Find(string path)
    {
        var parts = path.Split('/', 2);
        var from = Sheet.SceneObject.GetAllInChildren<RectNode>(inactiveToo: true).First(x => x.SceneObject.Name == parts[0]).SceneObject;
        return parts.Length == 1 ? from : from.Find(parts[1])!;
    }
}

/// <summary>The tree of specialisations, with one learned.</summary>
public sealed class SpecialisationsScene : SheetScene
{
    public override void Check()
    {
        App.Current.RunFrames(100);
        Assert.True(Sheet.IsOpenPerkTree);
        Assert.True(Game.World.PlayerCharacter!.HasPerk(Perk.SP_MasterMelee));
        InputManager.SetInputType(InputType.Xbox);
        // The gamepad button presses what is selected, so the node's own button is selected first.
        Find("SP_Doc/Rim").Get<Button>()!.Select();
        Page.Play().Tap(KeyCode.GamepadA).Wait(2).Run();
        // Set back before the last assertion, so that a failure there does not leave the
        // controller on for other scenes.
        InputManager.SetInputType(InputType.KeyMouse);
        Assert.True(Game.World.PlayerCharacter!.HasPerk(Perk.SP_Doc));
    }

    protected override IEnumerator<Wait> Play()
    {
        yield return Wait.RealSeconds(0.3f);
        Game.World.HUD.ShowCharacter();
        yield return Wait.RealSeconds(0.2f);
        Click("Specialisations");
        yield return Wait.RealSeconds(0.3f);
        Click("SP_MasterMelee/Rim/Cover");
        Find("SP_Doc").Get<SpecHUD>()!.ShowInfo();
    }
}

/// <summary>The perks that are left to choose from.</summary>
public sealed class PerksScene : SheetScene
{
    public override void Check()
    {
        App.Current.RunFrames(100);
        // Goon is the first card, which Play clicks; one perk point must be left after it.
        Assert.True(Game.World.PlayerCharacter!.HasPerk(Perk.Goon));
        Assert.Equal(1, Game.World.freePerkPoints.Value);
    }

    protected override IEnumerator<Wait> Play()
    {
        yield return Wait.RealSeconds(0.3f);
        Game.World.HUD.ShowCharacter();
        yield return Wait.RealSeconds(0.2f);
        Click("Learn");
        yield return Wait.RealSeconds(0.2f);
        // Cards are taken by place, so their order decides which perk is learned. The second card
        // is only shown, not taken.
        Find("Cards").Children[0].Get<Button>()!.Click();
        Find("Cards").Children[1].Get<CreationPerkView>()!.ShowInfo();
    }
}

/// <summary>What the player has done, listed behind the sheet.</summary>
public sealed class StoryScene : SheetScene
{
    public override void Check()
    {
        App.Current.RunFrames(100);
        // The total comes first, 5 + 2 + 1 = 8, and then the kinds by falling count, although Play
        // records women, men and wolves in that order.
        Assert.Equal(["All kills 8", "Wolves 5", "Women 2", "Men 1"], Lines("Kills"));
        Assert.Equal(30, Lines("General").Length);
        // Seven hits in ten targeted attacks, as Play records them.
        Assert.Contains("Accuracy 70%", Lines("General"));
        // Escape goes back one step at a time: from the deeds to the sheet, and only then out of
        // it.
        Page.Play().Tap(KeyCode.Escape).Wait(2).Run();
        Assert.Equal((true, true, false), (Sheet.IsShown, Find("Sheet").Active, Find("Deeds").Active));
        Page.Play().Tap(KeyCode.Escape).Wait(2).Run();
        Assert.False(Sheet.IsShown);
    }

    protected override IEnumerator<Wait> Play()
    {
        yield return Wait.RealSeconds(0.3f);
        // The deeds are recorded before the sheet opens, so the lists have them when they are
        // first shown.
        var results = Game.World.PlayerCharacter!.Character.results;
        results.AddData(CharacterResults.Data.TargetAttack, 10);
        results.AddData(CharacterResults.Data.TargetHit, 7);
        results.Attack("Revolver", 10);
        results.Kill("woman", 2);
        results.Kill("man", 1);
        results.Kill("wolf", 5);
        Game.World.HUD.ShowCharacter();
        yield return Wait.RealSeconds(0.2f);
        Click("ToDeeds");
    }

    /// <summary>
    /// Reduces each label to plain text, so that colours and tabs do not matter:
    /// "&lt;b&gt;Wolves&lt;/b&gt;", a tab and "5" would become "Wolves 5".
    /// </summary>
    static string[] Lines(string list) =>
        [.. Find(list).GetAllInChildren<Label>().Select(x => Regex.Replace(x.Text, "<[^>]*>", "").Replace('\t', ' '))];
}
