namespace Zelk;

/// <summary>The way to the arranging of the instruments, once there are any. It takes a pointer.</summary>
public sealed class EditUIStart : Component
{
    public void StartEdit()
    {
        if (Game.World.HUD.m_Menu.Active)
            Game.World.HUD.CloseMenu(Game.World.ShowUIConfig);
        else
            Game.World.ShowUIConfig();
    }

    protected override void OnEnable()
    {
        if (Get<Button>().Exists(out var button))
            button.Interactable = Game.World != null && !Game.World.IsMainMenuMode && !PadSelection.IsUsed && Game.World.PlayerCharacter != null;
    }
}
