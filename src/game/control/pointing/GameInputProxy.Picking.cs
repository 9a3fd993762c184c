namespace Zelk.Input;

public sealed partial class GameInputProxy
{
    /// <summary>Selects what best fits a touch, and finds the ground behind it.</summary>
    public void SetTargetByRay(Ray ray, bool ignoreEntities)
    {
        var (ground, cover, nearest) = (float.MaxValue, float.MaxValue, float.MaxValue);
        EntityComponent? candidate = null;
        var allowPlayer = HasManualTarget && PlayerCharacter.Character.HasConsumable;
        var count = Game.PhysicsRaycast(ray, out var hits);
        foreach (var hit in hits.AsSpan(0, count))
        {
            // The walls of a room that somebody of the party is in.
            if (hit.SceneObject.Get<MeshRenderer>() is var shown && shown != null && shown.Shadows == ShadowMode.Only)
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
        _targetPosition = ray.At(ground);
        if (!ignoreEntities)
            SelectEntity(cover < ground ? null : candidate == null ? FindOnCell() : candidate);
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
