namespace Zelk;

/// <summary>
/// Beside the animator: hands on to the character what its clips tell, by the names that clips use. What clips make to be
/// seen for a while goes when the movement is over.
/// </summary>
public sealed partial class CharacterAnimEvent : Component
{
    /// <summary>Made things whose names begin so stay when the others go. Without a text none stay.</summary>
    string _name = "";

    /// <summary>The next idle begins somewhere in its clip, so that people who arrive together don't sway in step.</summary>
    public bool randomIdle = true;

    [NonSerialized]
    CharacterComponent? _characterComponent;

    [NonSerialized]
    readonly List<SceneObject> _dynamicObjects = [];

    public bool InBattle => _characterComponent != null && _characterComponent.InBattle;

    /// <summary>Where the character is going, if it is.</summary>
    public Node? GetDestination => _characterComponent != null && _characterComponent.Path is [.., var last] ? last : null;

    public bool HasAnyAction => _characterComponent != null
        && (_characterComponent.HasPath || _characterComponent.HasAction || _characterComponent.HasAttackTarget);

    public void AddToDynamicObjects(SceneObject made) => _dynamicObjects.Add(made);

    public void ClearDynamicObject()
    {
        foreach (var made in _dynamicObjects)
            if (made != null && (_name.Length == 0 || !made.Name.StartsWith(_name, StringComparison.Ordinal)))
                made.Destroy();
        _dynamicObjects.Clear();
    }

    protected override void OnEnable() => _characterComponent = SceneObject.GetInParents<CharacterComponent>();

    protected override void OnDestroy() => ClearDynamicObject();
}
