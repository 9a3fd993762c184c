using static Zelk.ContextMenuHUD;

namespace Zelk.Input;

public static partial class GameInputActivityHelpers
{
    const MenuType BodyParts = MenuType.Aim_Torso | MenuType.Aim_Eyes | MenuType.Aim_Head | MenuType.Aim_Hands | MenuType.Aim_Legs;

    /// <summary>The player wants this struck, or treated with what is held. Nothing needs to be marked first.</summary>
    public static void ProcessTarget(ITargetable target, bool moveToTargetIfNeed) => Game.World.Player!.ProcessTarget(target, moveToTargetIfNeed, Strike);

    /// <summary>An aimed shot asks where to aim.</summary>
    static void Strike(ITargetable target)
    {
        if (Player.Character.shotMode == ShotMode.Aimed && target is CharacterComponent character)
            Hud.ContextMenu.Show(new() { Mask = BodyParts, DefaultSelect = MenuType.Aim_Torso }, part => Strike(target, part), GetMenuPlace(character), 0, true);
        else
            Strike(target, MenuType.Aim_Torso);
    }

    static void Strike(ITargetable target, MenuType part)
    {
        // At peace, time goes on while the player chooses where to aim.
        if (!Alive(target) || target is CharacterComponent { IsDead: true })
            return;
        Game.World.Player!.Attack(target, Hud.ContextMenu.AimMenuTypeBinding.GetValueOrDefault(part));
        if (!Hud.MoveJoystick.IsActive)
            Hud.GameInput.SelectEntity(null);
    }
}
