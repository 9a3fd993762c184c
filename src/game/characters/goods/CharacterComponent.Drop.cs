using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    const float HeightOverGround = 0.2f;

    /// <summary>Puts an item down at the character's feet. False when it stays where it was.</summary>
    public bool DropItem(Item item) => DropItemAtPosition(item, Position);

    /// <summary>
    /// Takes an item out of the pocket and shows it on the ground. What has no looks, or no place there for an item, cannot be
    /// dropped: false then.
    /// </summary>
    public bool DropItemAtPosition(Item item, Vector3 pos)
    {
        var proto = item.Prototype;
        var template = proto == null ? null : proto.Template;
        if (template == null)
            return false;
        var dropped = template.Instantiate();
        dropped.Name += Game.World.GetUniqueID();
        var component = dropped.Get<EntityComponent>();
        if (component == null)
        {
            Log.Error($"{dropped.Name}: eComp is null");
            dropped.DestroyNow();
            return false;
        }
        if (IsPlayerOrTeammate)
            item.AddKey(GameConstants.KEY_LOOTED);
        var grid = Pathfinder.Instance;
        if (grid != null && grid.FindNode(pos) is { } cell)
            pos = cell.GetPosition();
        dropped.Position = pos + new Vector3(0, Lay(dropped, item), 0);
        Character.Inventory.Remove(item);
        component.SetEntity(item);
        OnDrop(item);
        return true;
    }

    /// <summary>Turns a weapon onto its side, and tells how high the object has to be to rest on the ground.</summary>
    static float Lay(SceneObject dropped, Item item)
    {
        var collider = dropped.Get<Collider>();
        if (collider == null)
            return HeightOverGround;
        if (item is Weapon)
            dropped.Rotation = Rotations.Euler(0, Rand.ForShow.Range(-180f, 180f), 90);
        return dropped.Position.Y - collider.Bounds.Min.Y;
    }
}
