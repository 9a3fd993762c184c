namespace Zelk;

/// <summary>For menus that begin a game or leave it.</summary>
public sealed class CreateCharMenu : NewGameMenu
{
    public void Exit() => Game.World.Exit();
}
