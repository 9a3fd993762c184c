/*
 * Checks how canvases are switched on and off by kind, and how a stack of screens decides which
 * kind is visible. The constructor builds a small scene with one CanvasesSwitcher and hands it to
 * the stacked switcher, which must be initialised before anything is pushed. The tests then push
 * and pop kinds and compare the names in Shown, or the errors gathered by the TestApp.
 */
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Zelk.UI.Utils;
using static Zelk.UI.Utils.CanvasesSwitcher;

namespace Zelk.Tests;

public sealed class CanvasTests : IDisposable
{
    readonly TestApp test = new();
    readonly CanvasesSwitcher switcher;
    readonly CanvasesStackedSwitcher screens = new();

    public CanvasTests()
    {
        // Canvases start disabled, so whatever is shown was switched on by a test. Game has two
        // records, Both is named by Game and None, and Blur has no canvases at all, which covers
        // the uneven cases.
        switcher = test.Template("""
        {
          "name": "Hud",
          "CanvasesSwitcher": { "canvases": [
            { "kind": "Game", "canvases": ["#Play", "#Both"] }, { "kind": "UI", "canvases": ["#Window"] }, { "kind": "UITop", "canvases": ["#Panel"] },
            { "kind": "Game", "canvases": ["#More"] }, { "kind": "Loading", "canvases": ["#Splash"] }, { "kind": "None", "canvases": ["#Both"] }, { "kind": "Blur" }
          ] },
          "children": [
            { "name": "Play", "Canvas": { "enabled": false } }, { "name": "More", "Canvas": { "enabled": false } }, { "name": "Both", "Canvas": { "enabled": false } },
            { "name": "Window", "Canvas": { "enabled": false } }, { "name": "Panel", "Canvas": { "enabled": false } }, { "name": "Splash", "Canvas": { "enabled": false } }
          ]
        }
        """).Instantiate().Get<CanvasesSwitcher>()!;
        screens.Init(switcher);
    }

    string Shown => string.Join(' ', switcher.GetAllCanvases(true).Select(x => x.Name));

    public void Dispose() => test.Dispose();

    [Fact]
    public void Closing_a_screen_brings_back_what_lay_below()
    {
        screens.Push(CanvasKind.Game);
        Assert.Equal("Play Both More", Shown);
        screens.Push(CanvasKind.UI);
        screens.Push(CanvasKind.UITop);
        Assert.Equal(("Panel", "UITop\nUI\nGame\n"), (Shown, screens.GetStackInfo()));
        // Popping a kind that is not on top gives None, reports an error and leaves the stack
        // alone, as the next step shows.
        Assert.Equal(CanvasKind.None, screens.Pop(CanvasKind.UI));
        Assert.Equal("Wrong kind: UI but expected UITop", Assert.Single(test.Errors));
        // PopUntil takes the named kind away too: UITop and UI go, UI is returned and the Game
        // canvases are visible again.
        Assert.Equal((CanvasKind.UI, "Play Both More"), (screens.PopUntil(CanvasKind.UI), Shown));
        screens.Pop(CanvasKind.Game);
        screens.Pop(CanvasKind.Game);
        Assert.Equal(("", CanvasKind.None, "No elements in the stack"), (Shown, screens.Top(), test.Errors[^1]));
    }

    [Fact]
    public void What_is_locked_or_another_kind_stays_as_it_is()
    {
        screens.Push(CanvasKind.Game);
        // The lock has to come before the push of UI, which would otherwise hide the Game
        // canvases. Both stays on as well, although the None record that also names it is switched
        // off.
        switcher.SetCanvasesChangesLocked(CanvasKind.Game, true);
        screens.Push(CanvasKind.UI);
        switcher.SetAllCanvasesEnabledExcept(CanvasKind.Loading, false);
        switcher.SetCanvasesEnabled(CanvasKind.None, false);
        Assert.Equal("Play Both Window More Splash", Shown);
        // Hiding everything asks no lock, and a canvas that two records name comes back too.
        switcher.StoreEnabledStateAndSet(false);
        Assert.Equal("", Shown);
        switcher.RestoreStoredEnabledState();
        Assert.Equal("Play Both Window More Splash", Shown);
    }

    [Fact]
    public void Too_many_screens_are_refused()
    {
        screens.Push(CanvasKind.UI);
        // One push and nineteen insertions below it make twenty entries, at indexes 0 to 19. The
        // next two are refused with an error, whether they come from below or above.
        for (var i = 1; i < 20; i++)
            screens.SetBottom(CanvasKind.Game);
        screens.SetBottom(CanvasKind.Game);
        screens.Push(CanvasKind.UITop);
        Assert.Equal(["Exceeds stack size 19", "Exceeds stack size 19"], test.Errors);
        // Has gives an index or -1. UI sits at 19, so the Game entry nearest the top is at 18.
        Assert.Equal((CanvasKind.UI, 18, -1), (screens.Top(), screens.Has(CanvasKind.Game), screens.Has(CanvasKind.UITop)));
    }
}
