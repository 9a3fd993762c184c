using System.Numerics;

namespace Zelk.Input;

public sealed partial class GameInputProxy
{
    /// <summary>How far a fingertip misses, as a share of the screen's height.</summary>
    const float FingerMiss = 0.02f;

    static readonly Vector2[] AroundFinger = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1), new(0.7f, 0.7f), new(-0.7f, 0.7f), new(0.7f, -0.7f), new(-0.7f, -0.7f)];

    /// <summary>Selects what best fits a touch, and finds the ground behind it.</summary>
    public void SetTargetByRay(Ray ray, bool ignoreEntities)
    {
        (var candidate, _targetPosition) = Pick(ray, ignoreEntities, out var isCovered);
        if (!ignoreEntities)
            SelectEntity(isCovered ? null : candidate == null ? FindOnCell() : candidate);
    }

    static (EntityComponent? Entity, Vector3 Ground) Pick(Ray ray, bool ignoreEntities, out bool isCovered)
    {
        var (ground, cover, nearest) = (float.MaxValue, float.MaxValue, float.MaxValue);
        EntityComponent? candidate = null;
        var allowPlayer = HasManualTarget && PlayerCharacter.Character.HasConsumable;
        var count = Game.PhysicsRaycast(ray, out var hits);
        foreach (var hit in hits.AsSpan(0, count))
        {
            // The walls of a room that somebody of the party is in.
            if (hit.SceneObject.Get<MeshRenderer>().Exists(out var shown) && shown.Shadows == ShadowMode.Only)
                continue;
            if (!InBattle)
                cover = GameInputActivityHelpers.CheckOverlapDistance(hit.SceneObject, hit.Distance, cover);
            var entity = ignoreEntities ? null : EntityComponentUtils.GetEntityFromObject(hit.SceneObject);
            if (entity == null)
            {
                if (GameInputActivityHelpers.IsGroundLayer(hit.SceneObject.Layer) || !hit.Collider.IsTrigger)
                    ground = MathF.Min(ground, hit.Distance);
            }
            else if (GameInputActivityHelpers.CompareCandidates(candidate, nearest, entity, hit.Distance, allowPlayer))
                (candidate, nearest) = (entity, hit.Distance);
        }
        isCovered = cover < ground;
        return (candidate, ray.At(ground));
    }

    /// <summary>At peace a click on an enemy strikes as well, and most enemies look as peaceful as anybody.</summary>
    public bool WouldStrikeAtPeace()
    {
        var camera = Camera.Main;
        if (InBattle || HasManualTarget || !CanStrike(PlayerCharacter.Character) || Hud.HasModal || Hud.ContextMenu.IsActive || Hud.MoveJoystick.IsActive || TouchPlay.IsUsed || camera == null || !Game.World.WaitInput(false))
            return false;
        var entity = FindByPlate(Engine.Input.Pointer);
        if (entity == null)
        {
            (entity, _) = Pick(camera.ScreenToRay(Engine.Input.Pointer), false, out var isCovered);
            if (isCovered)
                return false;
        }
        return entity is CharacterComponent { IsDead: false } character && GameInputActivityHelpers.CheckEnemy(PlayerCharacter, character);
    }

    /// <summary>A click with anything else in hand uses that, and one with an empty or jammed weapon sees to it first.</summary>
    static bool CanStrike(Character character) => character.HasWeapon && character.shotMode is not (ShotMode.Reload or ShotMode.Jam);

    /// <summary>Whoever has a plate at a point of the screen, unless it lies over the body of somebody who fights there.</summary>
    static EntityComponent? FindByPlate(Vector2 position)
    {
        var (owner, camera) = (Hud.GetTargetInfoPool.FindOwnerAt(position), Camera.Main);
        if (owner == null || camera == null || Fights(owner))
            return owner;
        var (body, _) = Pick(camera.ScreenToRay(position), false, out var _);
        return Fights(body) ? null : owner;

        static bool Fights(EntityComponent? entity) => entity is CharacterComponent { InBattle: true };
    }

    /// <summary>A finger covers what it means: whoever stands right beside the tap is meant, and else the ground.</summary>
    void SetTargetByFinger(Camera camera, Vector2 position)
    {
        // A battle is about cells.
        if (InBattle || HasManualTarget || Hud.HasWaitState)
            return;
        var ground = _targetPosition;
        for (var i = 0; i < AroundFinger.Length && _selectedEntity == null; i++)
            SetTargetByRay(camera.ScreenToRay(position + (AroundFinger[i] * Screen.Height * FingerMiss)), false);
        _targetPosition = ground;
    }

    /// <summary>In a battle the whole marked cell stands for whoever is on it: animals are small targets for a pointer.</summary>
    CharacterComponent? FindOnCell()
    {
        if (!InBattle || HasManualTarget || Hud.HasWaitState || NodeAtTarget() is not { busyId: not 0 } cell)
            return null;
        var who = Game.World.FindCharacterById(cell.busyId);
        return who == null || who.IsDead || who == PlayerCharacter ? null : who;
    }
}
