/*
 * Works out the name of the spawn point, finds it in the level and lets Arrivals.Make place a copy
 * of the entity there. Scale and name are adjusted afterwards, on the object that was made.
 */
namespace Zelk;

/// <summary>Makes a person or a thing appear at a place.</summary>
public sealed class SpawnEntityNode : StateNode
{
    string spawnPoint = "";
    Entity? entity;
    bool useScale;
    bool addName = true;

    public override void Start()
    {
        var name = ResolveName();
        var point = name.Length == 0 ? null : GameUtils.FindInLevel(name);
        if (point == null)
        {
            Log.Error("Unable to find spawn point: " + name);
            return;
        }
        if (!Arrivals.Make(entity, point).Exists(out var made))
            return;
        if (useScale)
            made.LocalScale = point.LocalScale;
        // An object "Crate" made at "Door" becomes "CrateDoor", or just "Door" without addName.
        made.Name = addName ? made.Name + name : name;
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("spawnPoint", ref spawnPoint);
        keys.Thing("item", ref entity);
        keys.Flag("useScale", ref useScale, usual: false);
        keys.Flag("addName", ref addName, usual: true);
    }

    /// <summary>A child of the owner, or the place that the owner remembers under a key.</summary>
    string ResolveName()
    {
        // "/Door" on an object called "House" becomes "House/Door".
        if (spawnPoint.StartsWith('/'))
            return (gameObject == null ? "" : gameObject.Name) + spawnPoint;
        if (!spawnPoint.StartsWith('$'))
            return spawnPoint;
        // "$place" asks the owner for "place"; when nothing is remembered, "$place" itself is
        // looked up in the level.
        var remembered = Owner?.GetValue(spawnPoint.Replace("$", "", StringComparison.Ordinal)) ?? "";
        return remembered.Length > 0 ? remembered : spawnPoint;
    }
}
