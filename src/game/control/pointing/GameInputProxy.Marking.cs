using System.Globalization;
using System.Numerics;
using Zelk.UI;

namespace Zelk.Input;

public sealed partial class GameInputProxy
{
    const int SearchLimit = 30;

    static readonly Vector3 AboveHead = new(0, 2, 0);

    [NonSerialized]
    readonly Dictionary<int, int> _pathfinderCache = [];

    /// <summary>Action points for the way; 0 or less when there is none.</summary>
    public int GetCost(CharacterComponent character, Node node)
    {
        var grid = Pathfinder.Instance;
        _pathfinderCache.Clear();
        return grid == null ? -1 : grid.FindPathCost(character.GetPathId(), character._cell.X, character._cell.Y, node.x, node.y, SearchLimit, _pathfinderCache, !InBattle);
    }

    /// <summary>Marks the cell that the player points at with what going there costs, or with what will happen there.</summary>
    public void UpdateCellMarker()
    {
        if (_isDown || Game.World.PlayerCharacter == null)
            return;
        var marker = Hud.cellMarker;
        var node = GetCurrentNode();
        marker.ShowApCost(false);
        var stick = Hud.MoveJoystick.IsActive;
        var walkable = true;
        if (node is null || IsUnderWay() || (!InBattle && !HasManualTarget) || IsSelectedDead || (stick && !Hud.JoystickCursor.Active))
            marker.Clear();
        else
        {
            if (marker.GetHighlightedNode != node)
                marker.HighlightNode(node);
            walkable = Paint(marker, node, stick);
        }
        CheckThrrowingMarker(node, _selectedEntity);
        if (stick)
            UpdateInteractButton(walkable);
    }

    /// <summary>Whoever stands on a way that costs too much is not under way.</summary>
    bool IsUnderWay()
    {
        var player = PlayerCharacter;
        if (player._path.Count == 0 && !player.IsMoving)
            return false;
        var isStuck = CanControlCharacter && player.Character.AP <= 1 && !player.IsMoving;
        return !isStuck || player.Character.AP >= GetCost(player, player._path[^1]);
    }

    /// <summary>False when the cell is out of reach and so not marked at all.</summary>
    bool Paint(CellMarker marker, Node node, bool stick)
    {
        if (Hud.HasWaitStateCapturePoint)
            marker.SetCellColor(CellMarker.MOVE_CELL);
        else if (Hud.HasWaitStateTeamMateBestTarget)
            marker.SetCellColor(CellMarker.BATTLE_CELL);
        else if (HasManualTarget)
        {
            marker.SetCellColor(CellMarker.BATTLE_CELL);
            PointAtEntity(stick);
        }
        else if (InBattle)
            return PaintPrice(marker, node, stick);
        return true;
    }

    bool PaintPrice(CellMarker marker, Node node, bool stick)
    {
        var cost = GetCost(CurrentCharacter, node);
        marker.SetApCost(cost.ToString(CultureInfo.InvariantCulture));
        if (IsSelectedEnemy)
        {
            marker.SetCellColor(CellMarker.BATTLE_CELL);
            PointAtEntity(stick);
            return true;
        }
        var walkable = cost > 0 && cost <= CurrentCharacter.Character.AP;
        if (walkable)
        {
            marker.SetCellColor(CellMarker.MOVE_CELL);
            marker.ShowApCost(true);
        }
        else
            marker.Clear();
        if (!stick)
            Hud.JoystickCursor.SetActive(false);
        return walkable;
    }

    /// <summary>Without a stick, which keeps its cursor in the middle, the cursor shows who is aimed at.</summary>
    void PointAtEntity(bool stick)
    {
        if (stick)
            return;
        if (_selectedEntity == null)
            Hud.JoystickCursor.SetActive(false);
        else
            SetJoystickCursor();
    }

    /// <summary>While the player aims by hand and has chosen no place yet, what a throw would do goes along with the pointer.</summary>
    internal void FollowPointer()
    {
        if (_isDown || _selectedEntity != null || _targetPosition != Nowhere || Hud.MoveJoystick.IsActive)
            return;
        var (camera, grid) = (Camera.Main, Pathfinder.Instance);
        if (camera == null || grid == null)
            return;
        var entity = FindByPlate(Engine.Input.Pointer);
        var ground = Vector3.Zero;
        if (entity == null)
            (entity, ground) = Pick(camera.ScreenToRay(Engine.Input.Pointer), false, out _);
        CheckThrrowingMarker(grid.FindNode(entity == null ? ground : entity.Position), entity);
    }

    /// <summary>What a blast at the pick would reach, and how the throw gets there.</summary>
    void CheckThrrowingMarker(Node? node, EntityComponent? target)
    {
        var character = PlayerCharacter.Character;
        var weapon = character.WeaponProto;
        var isShown = !Hud.HasWaitState && !(InBattle && IsSelectedDead) && (HasManualTarget || (InBattle && IsSelectedEnemy));
        if (!isShown || node is null || weapon == null || !FliesOrBursts(weapon, character.shotMode))
        {
            Hud.HideDamageAreaAndTrajectory();
            Hud.SetDamageRadius(0);
            Hud.BTH.Hide();
            return;
        }
        var place = node.GetPosition();
        Hud.SetDamageRadius(RadiusOf(weapon, character));
        Hud.ShowDamageAreaAndTrajectory(place);
        if (target == null)
            Hud.BTH.Show(place, Game.World.Player!.MakeStringCTH(new ManualTarget { TargetPosition = place }), Hud.MoveJoystick.IsActive);
        else
            Hud.BTH.Hide();
    }

    static bool FliesOrBursts(WeaponProto weapon, ShotMode mode) =>
        weapon.HasSplashDamage || weapon.GetMode(mode).ModeType == WeaponProto.ModeType.Throw;

    /// <summary>In cells, the one in the middle included.</summary>
    internal static int RadiusOf(WeaponProto weapon, Character character)
    {
        var radius = weapon.DamageRadius;
        foreach (var (type, perk) in (ReadOnlySpan<(WeaponProto.DamageTypeParam, CharacterStats.Perk)>)
            [(WeaponProto.DamageTypeParam.Explosion, CharacterStats.Perk.SP_Dynamit), (WeaponProto.DamageTypeParam.Fire, CharacterStats.Perk.SP_Fire)])
            if (weapon.DamageType == type && character.HasPerk(perk))
                radius += (int)MathF.Round(radius * 0.3f);
        return radius;
    }
}
