/*
 * Forwards the component's lifecycle steps to event lists, each with the scene object that
 * creation stored.
 */
namespace Zelk.Utils;

/// <summary>Tells a template's callbacks what becomes of the object.</summary>
public sealed class ObjectLifeCycleObservable : Component
{
    public ObjectEvent onCreated = new();
    public ObjectEvent onStarted = new();
    public ObjectEvent onDestroyed = new();
    public ObjectEvent onDeactivated = new();
    public ObjectEvent onActivated = new();

    [NonSerialized]
    SceneObject _object = null!;

    protected override void OnCreate()
    {
        // Must come before the first Raise: the handlers all pass this field on, and it is null
        // until here.
        _object = SceneObject;
        onCreated.Raise(_object);
    }

    protected override void OnStart() => onStarted.Raise(_object);

    protected override void OnEnable() => onActivated.Raise(_object);

    protected override void OnDisable() => onDeactivated.Raise(_object);

    protected override void OnDestroy() => onDestroyed.Raise(_object);
}
