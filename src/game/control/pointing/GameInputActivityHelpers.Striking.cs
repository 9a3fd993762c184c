using System.Numerics;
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
        if (Player.Character.shotMode != ShotMode.Aimed || target is not CharacterComponent)
        {
            Strike(target, MenuType.Aim_Torso);
            return;
        }
        var place = Camera.Main!.WorldToScreen(target.TargetPosition + Vector3.UnitY);
        Hud.ContextMenu.Show(new() { Mask = BodyParts, DefaultSelect = MenuType.Aim_Torso }, part => Strike(target, part), new Vector2(place.X, place.Y), 0, true);
    }

    static void Strike(ITargetable target, MenuType part)
    {
        Game.World.Player!.Attack(target, Hud.ContextMenu.AimMenuTypeBinding.GetValueOrDefault(part));
        if (!Hud.MoveJoystick.IsActive)
            Hud.GameInput.SelectEntity(null);
    }
}
