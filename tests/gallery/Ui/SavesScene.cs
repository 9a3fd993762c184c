using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The menu of a paused game with its saves: three of them, and free places for more.</summary>
public sealed class SavesScene() : CampView(17, interfaceToo: true)
{
    public override void Build()
    {
        base.Build();
        Game.World.StartRoutine(Open());
    }

    IEnumerator<Wait> Open()
    {
        yield return Wait.Seconds(0.3f);
        Game.World.HUD.ShowMenu();
    }
}
