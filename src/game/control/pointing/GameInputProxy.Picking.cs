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
        if (!ignoreEntities)
            SelectEntity(cover < ground ? null : candidate);
        _targetPosition = ray.At(ground);
    }
}
