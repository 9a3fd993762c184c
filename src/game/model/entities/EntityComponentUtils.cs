/*
 * Finds the entity behind a scene object and picks the one that the player faces.
 * GetEntityNearPlayer sweeps ahead, turns each hit into an entity through GetEntityFromObject, and
 * keeps the lowest score. Both give null when nothing fits.
 */
using System.Numerics;

namespace Zelk;

public static partial class EntityComponentUtils
{
    const float Height = 2.25f;
    const float Reach = 5;
    const float WidestAngle = 60;
    const float WorstScore = 1000;

    /// <summary>
    /// Shared by all calls and never cleared: only the first count entries belong to the current
    /// sweep.
    /// </summary>
    static readonly RayHit[] hits = new RayHit[128];

    /// <summary>The object's own entity component, or the one that a collider stands for.</summary>
    public static EntityComponent? GetEntityFromObject(SceneObject? sceneObject)
    {
        if (sceneObject == null)
            return null;
        if (sceneObject.Get<EntityComponent>().Exists(out var own))
            return own;
        return sceneObject.Get<ProxyComponent>().Exists(out var proxy) && proxy.link != null ? proxy.link : null;
    }

    /// <summary>What the player faces: the nearer and the straighter ahead, the better.</summary>
    public static EntityComponent? GetEntityNearPlayer()
    {
        var player = Game.World.PlayerCharacter;
        if (player == null)
            return null;
        var forward = player.SceneObject.Forward;
        var path = new Ray(player.Position + new Vector3(0, Height, 0), forward);
        var count = Physics.Sweep(path, Reach, hits, Reach);
        EntityComponent? nearest = null;
        var best = WorstScore;
        for (var i = 0; i < count; i++)
        {
            var entity = GetEntityFromObject(hits[i].SceneObject);
            if (entity == null || entity == player)
                continue;
            var offset = entity.Position - player.Position;
            // Height is dropped, so that things on the floor or high up are judged by their
            // direction and distance on the ground.
            offset.Y = 0;
            var angle = Maths.Angle(forward, offset);
            // Lower is better: angle 10 at distance 2 scores 40 and beats angle 5 at distance 3,
            // which scores 45.
            var score = angle * offset.LengthSquared();
            if (angle >= WidestAngle || score > best)
                continue;
            (nearest, best) = (entity, score);
        }
        return nearest;
    }
}
