using System.Numerics;

namespace Zelk;

/// <summary>Brings into the scene what scripts describe.</summary>
static class Arrivals
{
    public static SceneObject? Make(Entity? entity, SceneObject point) => Make(entity, point.Name, point.Position, point.Rotation);

    /// <summary>Shows a copy of an entity at a place, since the script may come by again. None when nothing shows its kind.</summary>
    public static SceneObject? Make(Entity? entity, string caller, Vector3 position, Quaternion rotation)
    {
        var template = (entity?.Prototype).Exists(out var proto) ? proto.Template : null;
        if (template == null || Entity.Clone(entity) is not { } copy)
        {
            Log.Error($"{caller}: nothing shows what should appear here.");
            return null;
        }
        var made = template.Instantiate(position, rotation);
        if (made.Get<EntityComponent>().Exists(out var component))
            component.SetEntity(copy);
        else
            Log.Error($"{made.Name}: eComp is null");
        return made;
    }
}
