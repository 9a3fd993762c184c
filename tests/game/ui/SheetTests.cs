/*
 * Drives the character sheet as a player would: a test hands out points, opens the sheet, clicks
 * rows or specialisations found by name, and compares the character's values with the points left.
 * Opening the sheet fixes the values below which a normal row can't be lowered, and closing it
 * makes the changes final. Specialisations work alike, but their effect on skills comes only when
 * the tree closes, be it alone or with the whole sheet. The helpers at the end open the tree, find
 * rows and click with or without Shift.
 */
using System.Numerics;
using JSon;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;
using static Zelk.CharacterStats;

namespace Zelk.Tests;

/// <summary>Points are spent on the sheet of a character, and taken back while it is open.</summary>
public sealed class SheetTests : IDisposable
{
    readonly StockWorld world = new();
    /// <summary>
    /// Field initialisers run from top to bottom, so world has to stand above this one, which reads
    /// Game.World.
    /// </summary>
    readonly PlayerHUD hud = Game.World.HUD;

    CharStatsHUD Sheet => hud.m_CharStats;

    CharacterProtoStats Stats => world.Player.Character.GetProtoStats()!;

    public void Dispose()
    {
        // An open sheet holds Time.Scale at 0; closing it sets time going again before the world
        // is thrown away.
        Sheet.Close();
        world.Dispose();
    }

    [Fact]
    public void Opening_gives_all_levels_earned_and_stops_the_game()
    {
        // 1700 points of experience are worth level 3. The sheet must show it at once after Show,
        // without a frame in between.
        Stats.ExperiencePointsObservable.Set(1700);
        Sheet.Show();
        Assert.Equal((3, 0f), (Stats.GetValueObservable(Stat.Level).Value, Time.Scale));
        Assert.Equal(4, Stats.FreeSpecPointsObservable.Value);
        Assert.True(Stats.FreeSkillPointsObservable.Value > 0);
        Sheet.Close();
        Assert.Equal((false, 1f), (Sheet.IsShown, Time.Scale));
    }

    /// <summary>
    /// One click with Shift is worth up to five steps: 5 with 9 points ends at 10 and leaves 4.
    /// Points can cut it short, as 8 with 2 ends at 10, and so can the limit of 11, as 10 with 3
    /// ends at 11 and keeps 2. A click that can't raise anything costs nothing.
    /// </summary>
    [Theory]
    [InlineData(10, 3, true, 11, 2)]
    [InlineData(11, 3, false, 11, 3)]
    [InlineData(8, 2, true, 10, 0)]
    [InlineData(5, 9, true, 10, 4)]
    [InlineData(5, 0, false, 5, 0)]
    [InlineData(5, 1, false, 6, 0)]
    public void Statistics_rise_as_far_as_points_and_limits_allow(int from, int points, bool shift, int to, int left)
    {
        Stats.SetPrimaryValue(Primary.Strength, from);
        Stats.FreeStatPointsObservable.Set(points);
        Sheet.Show();
        Hold(shift, Row<StatValueHUD>("Strength").Inc);
        Assert.Equal((to, left), (Stats.GetPrimaryValue(Primary.Strength), Stats.FreeStatPointsObservable.Value));
        // The value that the rest of the game reads has to follow the raw one that the sheet
        // changes.
        Assert.Equal(to, world.Player.Character.Stats.Strength);
    }

    [Fact]
    public void A_button_held_down_goes_on_spending_though_the_world_stands_still()
    {
        Stats.FreeStatPointsObservable.Set(3);
        Sheet.Show();
        App.Current.RunFrames(2);
        var more = Row<StatValueHUD>("Strength").SceneObject.Find("More")!.Get<LongPressButtonExtend>()!;
        // One press without release has to spend all three points. Time.Scale is 0 while the sheet
        // is open, so the repeating can't depend on the time of the world.
        more.OnPointerDown(new PointerEvent(PointerEvent.Main, 0));
        Assert.True(App.Current.RunUntil(() => Stats.FreeStatPointsObservable.Value == 0, 2));
        more.OnPointerUp(new PointerEvent(PointerEvent.Main, 0));
    }

    [Fact]
    public void Only_what_was_added_since_opening_can_be_taken_back()
    {
        Stats.FreeStatPointsObservable.Set(3);
        Sheet.Show();
        var row = Row<StatValueHUD>("Luck");
        // Nothing has been added yet, so this click must do nothing. If it lowered Luck from 5 to
        // 4, three steps up would end at 7 and not at 8.
        row.Dec();
        for (var i = 0; i < 3; i++)
            row.Inc();
        Assert.Equal((8, 0), (row.GetValue(), Stats.FreeStatPointsObservable.Value));
        // Shift would take back five, but only three were added, so Luck stops at 5, its value on
        // opening.
        Hold(true, row.Dec);
        Assert.Equal((5, 3), (row.GetValue(), Stats.FreeStatPointsObservable.Value));
        row.Inc();
        // Closing keeps the one step from 5 to 6, and 6 becomes the new floor. The next Dec
        // therefore changes neither the value nor the two points left.
        Sheet.Close();
        Sheet.Show();
        row.Dec();
        Assert.Equal((6, 2), (row.GetValue(), Stats.FreeStatPointsObservable.Value));
    }

    [Fact]
    public void A_form_for_new_characters_takes_statistics_down_to_one()
    {
        Sheet.Show();
        var row = Row<StatValueHUD>("Charisma");
        // With this flag the value on opening is no floor any more. Five clicks from 5 make only
        // four steps, because 1 is the lowest, and each step gives a point back.
        row.canNegative = true;
        for (var i = 0; i < 5; i++)
            row.Dec();
        Assert.Equal((1, 4), (row.GetValue(), Stats.FreeStatPointsObservable.Value));
    }

    [Fact]
    public void Skills_stop_at_their_limit()
    {
        // The bonus is the distance to 197, so the skill starts there whatever the character's
        // statistics add to it. Two of the five steps of a Shift click fit below 199, hence 8 of
        // 10 points are left.
        Stats.AddSkilBonus(Skill.Sneak, 197 - Stats.GetSkill(Skill.Sneak));
        Stats.FreeSkillPointsObservable.Set(10);
        Sheet.Show();
        Hold(true, Row<SkillValueHUD>("Sneak").Inc);
        Assert.Equal((199, 8), (Stats.GetSkill(Skill.Sneak), Stats.FreeSkillPointsObservable.Value));
    }

    [Fact]
    public void Mastery_waits_until_the_points_stay_where_they_are()
    {
        Game.World.mLevelName = "Stock";
        // 79 is one point short of the 80 at which Perk.KMS is earned here.
        Stats.AddSkilBonus(Skill.Unarmed, 79 - Stats.GetSkill(Skill.Unarmed));
        Stats.FreeSkillPointsObservable.Set(1);
        Sheet.Show();
        var row = Row<SkillValueHUD>("Unarmed");
        row.Inc();
        // Frames pass at 80 while the sheet is open, then the point is taken back. A perk given on
        // the way would stay with a skill of 79, so it has to wait for the closing.
        App.Current.RunFrames(2);
        row.Dec();
        Sheet.Close();
        App.Current.RunFrames(2);
        Assert.DoesNotContain(Perk.KMS, Stats.PerksObservable);
        Sheet.Show();
        // Taking the point back had returned it, so it can be spent again. This time it stays, and
        // closing brings the perk.
        row.Inc();
        Sheet.Close();
        App.Current.RunFrames(2);
        Assert.Contains(Perk.KMS, Stats.PerksObservable);
    }

    /// <summary>
    /// The flags tell whether the character is human and whether it is a team mate. A human mate
    /// gets no Barter and a mate that isn't human gets no SmallGuns, though Sneak and Outdoorsman
    /// stay open to it. Barter is there again once mate is false.
    /// </summary>
    [Theory]
    [InlineData(Skill.Barter, true, true, false)]
    [InlineData(Skill.SmallGuns, true, true, true)]
    [InlineData(Skill.SmallGuns, false, true, false)]
    [InlineData(Skill.Sneak, false, true, true)]
    [InlineData(Skill.Outdoorsman, false, true, true)]
    [InlineData(Skill.Barter, false, false, true)]
    public void Team_mates_leave_some_skills_to_the_player(Skill skill, bool human, bool mate, bool available) =>
        Assert.Equal(available, SkillValueHUD.IsAvailableStat(skill, human, mate));

    [Fact]
    public void Hints_tell_what_else_acts_on_a_statistic()
    {
        Sheet.Show();
        var hint = Sheet.SceneObject.GetInChildren<StatInfoHUD>(inactiveToo: true)!;
        var text = hint.SceneObject.GetInChildren<Label>(inactiveToo: true)!;
        Row<StatValueHUD>("Strength").ShowInfo();
        // With nothing else acting on Strength the hint doesn't split the value up.
        Assert.DoesNotContain("Your own", text.Text, StringComparison.Ordinal);
        hint.Hide();
        // Goon adds 2 to Strength, so the hint now names the character's own 5 and the change
        // apart, and ends with the text of the perk. It is written anew by the second ShowInfo.
        Stats.PerksObservable.Add(Perk.Goon);
        Row<StatValueHUD>("Strength").ShowInfo();
        Assert.Contains("Your own: 5\nChanged by: <b><color=#4DC616ff>+2</color></b>", text.Text, StringComparison.Ordinal);
        Assert.EndsWith("<b>People hand you the heavy end.</b>", text.Text, StringComparison.Ordinal);
    }

    [Fact]
    public void A_specialisation_can_be_taken_back_until_the_tree_closes()
    {
        // Kept from before the tree opens, to tell when the bonus of 10 arrives: not at the click,
        // but at the closing.
        var (unarmed, blades) = (Stats.GetSkillBonus(Skill.Unarmed), Stats.GetSkillBonus(Skill.MeleeWeapons));
        Stats.FreeSpecPointsObservable.Set(3);
        OpenTree();
        // This one needs SP_MasterMelee first, so the click is refused although there are points
        // enough.
        Spec(Perk.SP_MeleeCrit).OnClickSpec();
        Assert.False(world.Player.HasPerk(Perk.SP_MeleeCrit));
        Spec(Perk.SP_MasterMelee).OnClickSpec();
        Assert.Equal((2, 2), (Stats.FreeSpecPointsObservable.Value, Stats.SpecLevelObservable.Value));
        world.Run(0.1);
        // The first specialisation cost 1 of 3 points and this one costs 2, which leaves none.
        // Each one raises the level by one, from 2 to 3 here.
        Spec(Perk.SP_MeleeCrit).OnClickSpec();
        Assert.Equal((0, 3), (Stats.FreeSpecPointsObservable.Value, Stats.SpecLevelObservable.Value));
        // A second click normally takes a choice back, but not while SP_MeleeCrit rests on it.
        // Once that one is returned below, its 2 points are free again.
        Spec(Perk.SP_MasterMelee).OnClickSpec();
        Assert.True(world.Player.HasPerk(Perk.SP_MasterMelee));
        Spec(Perk.SP_MeleeCrit).OnClickSpec();
        Assert.Equal((2, 2), (Stats.FreeSpecPointsObservable.Value, Stats.SpecLevelObservable.Value));
        // The tree is still open, so SP_MasterMelee is chosen but hasn't touched the skills.
        Assert.Equal(unarmed, Stats.GetSkillBonus(Skill.Unarmed));
        Sheet.ClosePerkTree();
        Assert.Equal((unarmed + 10, blades + 10), (Stats.GetSkillBonus(Skill.Unarmed), Stats.GetSkillBonus(Skill.MeleeWeapons)));
        // After closing, the choice is final: the click no longer removes it, and closing a second
        // time must not add another 10.
        OpenTree();
        Spec(Perk.SP_MasterMelee).OnClickSpec();
        Sheet.ClosePerkTree();
        Assert.True(world.Player.HasPerk(Perk.SP_MasterMelee));
        Assert.Equal(unarmed + 10, Stats.GetSkillBonus(Skill.Unarmed));
    }

    [Fact]
    public void What_a_team_mate_learns_is_no_gift_to_the_player()
    {
        var mate = world.Enter("Man", "Settler", new Vector3(9, 0, 9));
        // The cap makes him a team mate, to whom SwapCharacter can turn the sheet.
        mate.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        var stats = mate.Character.GetProtoStats()!;
        stats.FreeSpecPointsObservable.Set(1);
        var (mine, theirs) = (Stats.GetSkillBonus(Skill.FirstAid), stats.GetSkillBonus(Skill.FirstAid));
        Sheet.Show();
        Sheet.SwapCharacter();
        OpenTree();
        Spec(Perk.SP_Doc).OnClickSpec();
        // Closing the sheet closes the tree too, and the bonus of 10 has to go to the character on
        // the sheet, not to the player.
        Sheet.Close();
        Assert.Equal((mine, theirs + 10), (Stats.GetSkillBonus(Skill.FirstAid), stats.GetSkillBonus(Skill.FirstAid)));
    }

    [Fact]
    public void An_open_sheet_that_nobody_touches_leaves_no_rubbish()
    {
        world.Enter("Man", "Settler", new Vector3(9, 0, 9)).Character.Caps.Set(Character.CharacterCaps.TeamMate);
        Sheet.Show();
        Sheet.SwapCharacter();
        // Opening and swapping come before the measuring, so that only what the idle sheet
        // allocates while the world runs is counted.
        Assert.Equal(0, Garbage.Of(() => world.Run(0.1)));
    }

    [Fact]
    public void A_sheet_opens_without_the_windows_that_lay_on_it()
    {
        var box = Sheet.SceneObject.GetInChildren<EditBoxHUD>(inactiveToo: true)!;
        OpenTree();
        box.Show(["Mira", ""], null, null);
        // The tree and the edit box are both still open here. Showing the sheet again must begin
        // with neither, and with the rows of statistics active.
        Sheet.Close();
        Sheet.Show();
        Assert.Equal((false, false), (box.IsShown, Sheet.IsOpenPerkTree));
        Assert.True(Row<StatValueHUD>("Luck").IsActive);
    }

    [Fact]
    public void A_perk_takes_the_place_of_all_that_it_excludes()
    {
        Game.World.freePerkPoints.Set(3);
        var row = new SceneObject("Row").Add<PerkHUD>();
        // From 3 points, Shifty and MorphineDoctor cost one each and leave 1. Goon excludes both,
        // so their 2 points come back and 1 is paid: 1 + 2 - 1 = 2. A second click on Goon returns
        // its point, which leaves 3 and no perk.
        foreach (var (perk, left) in new[] { (Perk.Shifty, 2), (Perk.MorphineDoctor, 1), (Perk.Goon, 2), (Perk.Goon, 3) })
        {
            row.perkType = perk;
            row.OnClickPerk();
            Assert.Equal(left, Game.World.freePerkPoints.Value);
        }
        Assert.Empty(Stats.PerksObservable);
    }

    [Fact]
    public void What_was_learned_is_in_the_save()
    {
        Stats.ExperiencePointsObservable.Set(600);
        Sheet.Show();
        Row<SkillValueHUD>("Lockpick").Inc();
        OpenTree();
        Spec(Perk.SP_Wanderer).OnClickSpec();
        Sheet.Close();
        Assert.Equal("10", world.Player.Character.GetValue("_ENC_CPR_TRADERS"));
        var record = new JObject { ["class"] = "Character" };
        world.Player.Character.Serialize(record);
        var (lockpick, points) = (Stats.GetSkillBonus(Skill.Lockpick), Stats.FreeSkillPointsObservable.Value);
        // The perks and the Lockpick bonus are wiped after the record was written, so finding them
        // again proves that they were read from its text.
        Stats.PerksObservable.Clear();
        Stats.SetSkillBonus(Skill.Lockpick, 0);
        var text = new System.Text.StringBuilder();
        record.SaveToString(text);
        world.Player.LoadEntity(text.ToString());
        Assert.Equal((lockpick, points, 2), (Stats.GetSkillBonus(Skill.Lockpick), Stats.FreeSkillPointsObservable.Value, Stats.SpecLevelObservable.Value));
        Assert.True(world.Player.HasPerk(Perk.SP_Wanderer));
    }

    [Fact]
    public void Only_a_gamepad_finds_a_hint_open()
    {
        var hint = Sheet.SceneObject.GetInChildren<StatInfoHUD>(inactiveToo: true)!;
        OpenTree();
        // Time passes with the tree open and no selection shown, and the hint must stay hidden.
        // Only ShowsSelection, as with a gamepad, opens it without a pointer.
        world.Run(0.2);
        Assert.False(hint.SceneObject.Active);
        Ui.ShowsSelection = true;
        world.Run(0.1);
        Assert.True(hint.SceneObject.Active);
    }

    void OpenTree()
    {
        // A sheet that is already open is left as it is, so a test can turn it to a team mate
        // before it opens the tree.
        if (!Sheet.IsShown)
            Sheet.Show();
        Sheet.SceneObject.GetInChildren<SpecTreeHUD>(inactiveToo: true)!.Open();
    }

    /// <summary>
    /// Unlike Row, this doesn't ask for inactive objects, so the tree has to be open. The objects
    /// bear the names of the perks, and First throws if none fits.
    /// </summary>
    SpecHUD Spec(Perk perk) => Sheet.SceneObject.GetAllInChildren<SpecHUD>().First(x => x.SceneObject.Name == perk.ToString());

    /// <summary>
    /// Finds rows on hidden pages too, by the name of their object; an unknown name throws.
    /// </summary>
    T Row<T>(string name) where T : Component => Sheet.SceneObject.GetAllInChildren<T>(inactiveToo: true).First(x => x.SceneObject.Name == name);

    /// <summary>
    /// Clicks once, with Shift held if asked. The key is only queued by Play, so the world has to
    /// run a little before the click for the press to arrive, and a little after it for the
    /// release. Without the second run Shift could still be down at the next click.
    /// </summary>
    void Hold(bool shift, Action click)
    {
        if (shift)
            App.Current.Get<InputSource>().Play().Press(KeyCode.LeftShift).Wait(4).Release(KeyCode.LeftShift);
        world.Run(0.05);
        click();
        world.Run(0.1);
    }
}
