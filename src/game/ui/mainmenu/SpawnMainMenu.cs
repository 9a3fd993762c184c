using System.Numerics;

namespace Zelk;

/// <summary>Brings parts of the menu that need not be there from the first moment.</summary>
public sealed class SpawnMainMenu : Component
{
    string[] _pathes = [];

    [NonSerialized]
    int _requests;

    [NonSerialized]
    bool _spawned;

    [NonSerialized]
    bool _spawning;

    /// <summary>Takes its place right after this object; what comes later stands before it.</summary>
    public void OnLoad(Template? obj)
    {
        if (obj != null && SceneObject.Parent.Exists(out var parent))
        {
            var made = obj.Instantiate(parent);
            made.Name = obj.Name;
            ResourceManager.Release(obj, isAddressable: true);
            made.LocalScale = Vector3.One;
            made.SiblingIndex = SceneObject.SiblingIndex + 1;
        }
        if (--_requests == 0)
            (_spawned, _spawning) = (true, false);
    }

    protected override void OnEnable()
    {
        if (_spawned || _spawning)
            return;
        _spawning = true;
        // First all: one that is there already answers at once.
        _requests = _pathes.Length;
        foreach (var path in _pathes)
            ResourceManager.LoadAsync<Template>(path, ResourceManager.EXT_TEMPLATE, OnLoad);
    }
}
