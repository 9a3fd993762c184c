using static Zelk.InputManager;

namespace Zelk;

/// <summary>What the buttons of play do, and keys in their place.</summary>
public sealed partial class PlayerHUD
{
    static bool CanAct(CharacterComponent character) => Game.World.WaitInput(true) && !character.InWaitAnimation;

    /// <summary>Ends the player's turn; what is left of it helps to dodge.</summary>
    public void SkipTurn()
    {
        var (battle, player) = (Game.World.battle, Game.World.Player);
        if (HasWaitState || player is null || !battle.IsOwnTurn(player.CharacterComponent))
            return;
        player.SkipTurn(true);
        battle.NextTurn();
    }

    public void SwitchManualTarget() => Game.World.Player?.SwitchManualTarget();

    /// <summary>The button with the weapon does what it needs most: clears a jam, loads it, or aims it by hand.</summary>
    public void OnWeaponClick()
    {
        if (Game.World.Player is not { } player)
            return;
        if (player.CharacterComponent.Character.shotMode is ShotMode.Jam or ShotMode.Reload)
            Mend(player);
        else if (!GetKey(InputManager.Action.SelectTarget))
            player.SwitchManualTarget();
    }

    public void ReloadWeapon()
    {
        if (Game.World.Player is { } player && CanAct(player.CharacterComponent))
            player.Reload();
    }

    /// <summary>Clears a jam, or loads the weapon.</summary>
    internal static void Mend(PlayerControl player)
    {
        if (!CanAct(player.CharacterComponent))
            return;
        if (player.CharacterComponent.Character.shotMode == ShotMode.Jam)
            player.TryJamFixWeapon();
        else
            player.TryReloadWeapon();
    }
}
