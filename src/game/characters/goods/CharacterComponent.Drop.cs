using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    const float HeightOverGround = 0.2f;

    /// <summary>Puts an item down at the character's feet.</summary>
    public void DropItem(Item item) => DropItemAtPosition(item, Position);

    /// <summary>Takes an item out of the pocket and shows it on the ground; what has no looks cannot be dropped.</summary>
    public void DropItemAtPosition(Item item, Vector3 pos)
    {
        var proto = item.Prototype;
        var template = proto == null ? null : proto.Template;
        if (template == null)
            return;
        if (IsPlayerOrTeammate)
            item.AddKey(GameConstants.KEY_LOOTED);
        var dropped = template.Instantiate();
        dropped.Name += Game.World.GetUniqueID();
        var grid = Pathfinder.Instance;
        if (grid != null && grid.FindNode(pos) is { } cell)
            pos = cell.GetPosition();
        dropped.Position = pos + new Vector3(0, Lay(dropped, item), 0);
        Character.Inventory.Remove(item);
        if (dropped.Get<EntityComponent>() is var component && component != null)
            component.SetEntity(item);
        else
            Log.Error($"{dropped.Name}: eComp is null");
        OnDrop(item);
    }

    /// <summary>Turns a weapon onto its side, and tells how high the object has to be to rest on the ground.</summary>
    static float Lay(SceneObject dropped, Item item)
    {
        var collider = dropped.Get<Collider>();
        if (collider == null)
            return HeightOverGround;
        if (item is Weapon)
            dropped.Rotation = Rotations.Euler(0, Rand.Range(-180f, 180f), 90);
        return dropped.Position.Y - collider.Bounds.Min.Y;
    }
}
