using static Zelk.UI.Utils.CanvasesSwitcher;

namespace Zelk.UI.Utils;

/// <summary>Sees to it that the interface of play is there once the screen that opened first is gone.</summary>
public sealed class GameCanvasEnabler : Component
{
    protected override void OnStart() => StartRoutine(Enable());

    static IEnumerator<Wait> Enable()
    {
        yield return Wait.FrameEnd;
        var screens = Game.World.HUD.GetCanvasesStackedSwitcher;
        if (screens.Top() == CanvasKind.None)
            screens.Push(CanvasKind.Game);
        else if (screens.Top() != CanvasKind.Game)
            screens.SetBottom(CanvasKind.Game);
    }
}
