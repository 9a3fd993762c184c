using Zelk.Engine;

namespace Zelk.Desktop;

/// <summary>Skips the main menu, for pictures and for who is in a hurry.</summary>
sealed class GameAtOnce : Component
{
    protected override void OnStep()
    {
        var player = Game.World.PlayerCharacter;
        if (player == null || !player.IsInited)
            return;
        AvaProto.Find(Game.World.PlayerAva)!.GiveTo(player.Character);
        // Nobody has chosen anything yet that would be worth a long look at a picture.
        Game.World.HUD.ShowLoadingSplash(false, false, false, fastForward: true);
        FirstLevel.Enter(false);
        SceneObject.Destroy();
    }
}
