/*
 * Makes and removes what clip events ask for: e.Object is the template, e.Text the path of a child
 * to put it under. SpawnParticle and SpawnPrefab go through Spawn, which notes the made thing in
 * _dynamicObjects, so that ClearDynamicObject destroys it when the movement is over. SpawnObject
 * and SpawnProjectile leave that list alone.
 */
namespace Zelk;

public sealed partial class CharacterAnimEvent
{
    /// <summary>Stays where it is made, beside the figure.</summary>
    public void SpawnObject(ClipEvent e)
    {
        if (e.Object is not Template template || template == null)
            return;
        var made = template.Instantiate();
        if (SceneObject.Parent != null)
            made.SetParent(SceneObject.Parent, keepWorld: false);
    }

    public void SpawnParticle(ClipEvent e) => Spawn(e, SceneObject);

    /// <summary>Things for the hands, which another event may take away again. Other numbers are for figures that have no hands.</summary>
    public void SpawnPrefab(ClipEvent e)
    {
        // The made thing takes the template's name, because RemovePrefab looks for it by that name
        // under the same place.
        if (e.Int == 0 && Spawn(e, Hips).Exists(out var made))
            made.Name = e.Object!.Name;
    }

    public void RemovePrefab(ClipEvent e)
    {
        var place = e.Int == 0 ? Place(Hips, e.Text) : null;
        var made = place == null || e.Object == null ? null : place.Find(e.Object.Name);
        if (made == null)
            return;
        // Off the list first, so that ClearDynamicObject doesn't meet it again.
        _dynamicObjects.Remove(made);
        made.DetachAndDestroy();
    }

    public void SpawnProjectile(ClipEvent e)
    {
        if (_characterComponent == null || e.Object is not Template template || template == null)
            return;
        var made = template.Instantiate(SceneObject);
        // Only the position is taken from the named place, not its rotation. A path that leads
        // nowhere leaves the projectile where it was made.
        if (Place(SceneObject, e.Text).Exists(out var place))
            made.Position = place.Position;
        _characterComponent.StartProjectile(made);
    }

    SceneObject? Hips => _characterComponent != null && SceneObject.GetInChildren<CharacterSkeleton>().Exists(out var skeleton) ? skeleton.HipsLink : null;

    SceneObject? Spawn(ClipEvent e, SceneObject? root)
    {
        var place = Place(root, e.Text);
        if (e.Object is not Template template || template == null || place == null)
            return null;
        var made = template.Instantiate(place);
        AddToDynamicObjects(made);
        return made;
    }

    /// <summary>
    /// An empty path means the root itself; a path without a match gives null, and Spawn then makes
    /// nothing.
    /// </summary>
    static SceneObject? Place(SceneObject? root, string path) => root == null || path.Length == 0 ? root : root.Find(path);
}
