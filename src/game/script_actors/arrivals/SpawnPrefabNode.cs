/*
 * Start finds the place, begins waiting and asks for the template; OnLoaded puts it into the level
 * and ends the wait.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Puts a template into the level, and goes on when it is there.</summary>
public sealed class SpawnPrefabNode : StateNode
{
    string spawnPoint = "";
    string prefab = "";
    bool useRotation;
    bool asChild;
    /// <summary>
    /// Found in Start and kept for OnLoaded, which may run later.
    /// </summary>
    SceneObject? _from;

    public override void Start()
    {
        // "/Door" on an object called "House" is looked up as "House/Door".
        _from = spawnPoint.Length == 0 ? gameObject : GameUtils.FindInLevel(spawnPoint[0] == '/' && gameObject != null ? gameObject.Name + spawnPoint : spawnPoint);
        // It may be there at once.
        Wait();
        ResourceManager.LoadAsync<Template>(prefab, ResourceManager.EXT_TEMPLATE, OnLoaded);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("spawnPoint", ref spawnPoint);
        keys.Text("prefab", ref prefab);
        keys.Flag("useRotation", ref useRotation);
        keys.Flag("asChild", ref asChild);
    }

    void OnLoaded(Template? template)
    {
        // When the asynchronous load brings nothing, a direct load is tried before the error is
        // logged.
        if (template == null)
            template = ResourceManager.Load<Template>(prefab, ResourceManager.EXT_TEMPLATE);
        if (template == null || _from == null)
            Log.Error($"'{prefab}' can't appear at '{spawnPoint}'.");
        else if (asChild)
            template.Instantiate(_from);
        else
            // It goes when the level does.
            template.Instantiate(_from.Position, useRotation ? _from.Rotation : Quaternion.Identity).SetParent(GameUtils.FindInLevel("Level"));
        // Reached after an error too, or the script would wait forever.
        DoneAll(false);
    }
}
