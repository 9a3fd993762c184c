using System.Numerics;

namespace Zelk;

public sealed partial class Game
{
    // Shared, and good until the next question of the same kind: these are asked in every frame.
    static readonly Collider[] _overlapColliders = new Collider[255];
    static readonly RayHit[] _hitResults = new RayHit[64];

    /// <summary>The living characters that a ball touches, the nearest first; once for each of their colliders.</summary>
    public CharacterComponent[] GetCharactersInRadius(Vector3 position, float distance, bool sort)
    {
        // A buffer of its own: callers may be reading the shared one.
        var nearby = new Collider[_overlapColliders.Length];
        var count = Physics.Overlap(position, distance, nearby, Layers.Mask("Character"));
        var found = new List<CharacterComponent>();
        for (var i = 0; i < count; i++)
            if (EntityComponentUtils.GetEntityFromObject(nearby[i].SceneObject) is CharacterComponent character && character != null && !character.IsDead)
                found.Add(character);
        return [.. found.OrderBy(x => Vector3.DistanceSquared(x.Position, position))];
    }

    /// <summary>Fills the shared buffer with what a ball touches, and tells how much that is.</summary>
    public static int PhysicsOverlapSphereNonAlloc(Vector3 position, float distance, out Collider[] colliders, int layerMask)
    {
        colliders = _overlapColliders;
        return Physics.Overlap(position, distance, colliders, layerMask);
    }

    /// <summary>Fills the shared buffer with all that a ray meets, in no order, and tells how much that is.</summary>
    public static int PhysicsRaycast(Ray ray, out RayHit[] hits)
    {
        hits = _hitResults;
        return Physics.RayAll(ray, hits, triggers: true);
    }

    /// <summary>What lies under the pointer; the middle of the world when nothing does.</summary>
    public static Vector3 GetPointOnTerrainByCursor()
    {
        var camera = Camera.Main;
        return camera != null && Physics.Ray(camera.ScreenToRay(Engine.Input.Pointer), out var hit) ? hit.Point : Vector3.Zero;
    }

    /// <summary>Puts the player where the pointer is, if somebody can stand there.</summary>
    public void DebugTeleport()
    {
        var (player, grid) = (PlayerCharacter, Pathfinder.Instance);
        if (player == null || grid == null || grid.FindNode(GetPointOnTerrainByCursor()) is not { walkable: true, busyId: 0 } cell)
            return;
        player.SetCell(cell.x, cell.y, false);
        player.Position = cell.GetPosition();
        player.Stop(false);
    }
}
