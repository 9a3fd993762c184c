using System.Numerics;

namespace Zelk.Engine;

/// <summary>
/// A piece of behaviour on a scene object. Override the steps you need; the others cost nothing.
/// A template fills the fields before <see cref="OnCreate"/>, so read them there and not in the constructor.
/// </summary>
public abstract class Component : EngineObject
{
    bool enabled = true;

    [field: NonSerialized]
    public SceneObject SceneObject { get; internal set; } = null!;

    /// <summary>What has happened to the component so far.</summary>
    [field: NonSerialized]
    internal ComponentState State { get; set; }

    internal bool IsGoing => (State & ComponentState.Going) != 0;

    public override string Name
    {
        get => SceneObject.Name;
        set => SceneObject.Name = value;
    }

    /// <summary>The component's own flag; see <see cref="IsActive"/> for "is it running".</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            if (SceneObject is { ActiveInHierarchy: true })
                Lifecycle.Switch(this, value);
        }
    }

    public bool IsActive => enabled && !IsDestroyed && SceneObject is { ActiveInHierarchy: true };

    public Vector3 Position
    {
        get => SceneObject.Position;
        set => SceneObject.Position = value;
    }

    public T? Get<T>() where T : class => SceneObject.Get<T>();

    public void SetEnabled(bool value) => Enabled = value;

    /// <summary>Removes the component at once; no search finds it after this call.</summary>
    public void Destroy()
    {
        if (!IsDestroyed && !IsGoing)
            Lifecycle.Destroy(this);
    }

    /// <summary>
    /// Runs the first part now and the rest as it asks to wait. Gives none on an inactive object.
    /// The routine ends when the object is switched off or destroyed.
    /// </summary>
    public Routine? StartRoutine(IEnumerator<Wait> steps) =>
        SceneObject.ActiveInHierarchy && !IsDestroyed ? App.Current.Routines.Start(this, steps) : null;

    public void StopRoutines()
    {
        if (SceneObject.InScene)
            App.Current.Routines.StopAll(this);
    }

    internal void Bury() => MarkDestroyed();

    /// <summary>Runs when the component joins an object, also in a template: for bookkeeping of the engine's own kinds.</summary>
    protected internal virtual void Attached()
    {
    }

    /// <summary>Once, when the object is active for the first time.</summary>
    protected internal virtual void OnCreate()
    {
    }

    protected internal virtual void OnEnable()
    {
    }

    /// <summary>Once, before the first frame step. Whoever made the object has had time to set it up.</summary>
    protected internal virtual void OnStart()
    {
    }

    /// <summary>Every frame. Allocate nothing here.</summary>
    protected internal virtual void OnStep()
    {
    }

    /// <summary>Every frame after all frame steps and animations: poses are final.</summary>
    protected internal virtual void OnAfterStep()
    {
    }

    protected internal virtual void OnDisable()
    {
    }

    protected internal virtual void OnDestroy()
    {
    }

    protected internal virtual void OnTriggerEnter(Collider other)
    {
    }

    protected internal virtual void OnTriggerStay(Collider other)
    {
    }

    protected internal virtual void OnTriggerExit(Collider other)
    {
    }

    protected internal virtual void OnFocus(bool focused)
    {
    }

    protected internal virtual void OnQuit()
    {
    }
}
