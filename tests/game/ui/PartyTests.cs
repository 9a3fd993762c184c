/*
 * Checks the one shared choice of a party member, and the tabs that show it. CharacterSelectorHUD
 * keeps this choice in static state, so it is reset before and after each test. Mate brings a
 * character into the world and makes it a member through its caps, and setting these to None takes
 * it out again. The tab tests let a little time pass after such changes before they look at the
 * bar.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;
using static Zelk.Character;

namespace Zelk.Tests;

/// <summary>One member of the party is chosen for all screens.</summary>
public sealed class PartyTests : IDisposable
{
    readonly StockWorld world = new();

    public PartyTests() => CharacterSelectorHUD.Reset();

    public void Dispose()
    {
        // The reset comes before the world goes, so that the static choice does not carry a
        // character of this world into the next test.
        CharacterSelectorHUD.Reset();
        world.Dispose();
    }

    [Fact]
    public void The_choice_goes_round_and_falls_back_to_the_player()
    {
        var (one, two) = (Mate(7), Mate(9));
        var seen = new List<CharacterComponent>();
        for (var i = 0; i < 4; i++)
        {
            seen.Add(CharacterSelectorHUD.GetCurrent());
            CharacterSelectorHUD.SwapCharacter();
        }
        // With three members the fourth look is at the player again. The loop then swaps once
        // more, so the choice has moved on to the first mate.
        Assert.Equal([world.Player, one, two, world.Player], seen);
        Assert.True(CharacterSelectorHUD.SetCharacter(two));
        // The result tells whether the choice changed, so the same mate a second time gives false.
        Assert.False(CharacterSelectorHUD.SetCharacter(two));
        // Valid numbers are 0 to 2 here; those outside give null and do not throw.
        Assert.Null(CharacterSelectorHUD.GetCharacterByIndex(3));
        Assert.Null(CharacterSelectorHUD.GetCharacterByIndex(-1));
        two.Character.Caps.Set(CharacterCaps.None);
        Assert.Same(world.Player, CharacterSelectorHUD.GetCurrent());
        // Someone outside the party can still be set, and the result is true, yet the index comes
        // out as 0, the player.
        Assert.True(CharacterSelectorHUD.SetCharacter(two));
        Assert.Equal(0, CharacterSelectorHUD.GetCharacterIndex());
    }

    [Fact]
    public void A_tab_tells_only_of_a_new_choice_and_of_what_is_dropped_on_it()
    {
        Mate(7);
        var bar = StockWorld.Load<Template>("UI/Party/Tabs").Instantiate().Get<TeammateTabsPhoneHUD>()!;
        // The start value -1 is no tab number, so a drop that is never reported cannot pass for
        // one on the first tab.
        var (chosen, dropped) = (0, -1);
        bar.tabAction.Add(() => chosen++, bar);
        bar.tabActionItemDrop.Add((_, index) => dropped = index);
        world.Run(0.1);
        var tabs = bar.SceneObject.GetAllInChildren<TeammateTabHUD>().ToArray();
        Assert.Equal([true, false], tabs.Select(x => x.IsOn));
        // The first tab is on already, so clicking it must not be reported as a new choice.
        tabs[0].ClickTab();
        Assert.Equal(0, chosen);
        tabs[1].ClickTab();
        world.Run(0.1);
        Assert.Equal((1, 1), (chosen, CharacterSelectorHUD.GetCharacterIndex()));
        Assert.Equal([false, true], tabs.Select(x => x.IsOn));
        tabs[1].SceneObject.Get<InventoryDropZone>()!.Drop(new SceneObject("Slot").Add<InventorySlot>());
        Assert.Equal(1, dropped);
    }

    [Fact]
    public void Tabs_that_are_shown_follow_the_party()
    {
        var (one, two) = (Mate(7), Mate(9));
        var bar = StockWorld.Load<Template>("UI/Party/Tabs").Instantiate().Get<TeammateTabsPhoneHUD>()!;
        var chosen = 0;
        bar.tabAction.Add(() => chosen++, bar);
        CharacterSelectorHUD.SetCharacter(two);
        world.Run(0.1);
        one.Character.Caps.Set(CharacterCaps.None);
        world.Run(0.1);
        // The chosen mate moves from index 2 to 1 when the other leaves, but the person is the
        // same, so nothing is reported.
        Assert.Equal((2, 0), (bar.SceneObject.GetAllInChildren<TeammateTabHUD>().Count, chosen));
        Assert.Same(two, CharacterSelectorHUD.GetCurrent());
        two.Character.Caps.Set(CharacterCaps.None);
        world.Run(0.1);
        // The screen has to show somebody else.
        Assert.Equal((0, 1), (CharacterSelectorHUD.GetCharacterIndex(), chosen));
    }

    CharacterComponent Mate(float at)
    {
        var mate = world.Enter("Man", "Settler", new Vector3(at, 0, 9));
        mate.Character.Caps.Set(CharacterCaps.TeamMate);
        return mate;
    }
}
