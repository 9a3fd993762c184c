using Zelk.Engine;

namespace Zelk.Desktop;

/// <summary>There is no main menu yet, so the program begins a new game by itself.</summary>
sealed class FirstGame : Component
{
    const int Morning = 11;

    protected override void OnStep()
    {
        var world = Game.World;
        var player = world.PlayerCharacter;
        if (player == null || !player.IsInited)
            return;
        world.worldTime.SetStartWorldTime(WorldTime.ToTime(Morning, WorldTime.TimeMode.Hour));
        // Nobody has chosen anything yet that would be worth a long look at a picture.
        world.HUD.ShowLoadingSplash(false, false, false, fastForward: true);
        world.NewGame(true);
        world.NextLevel("Camp", "EnterPoint", false, false);
        SceneObject.Destroy();
    }
}
