namespace Zelk.Engine;

/// <summary>Code that a state calls. Each animator has its own copy, with the fields that the controller's file sets.</summary>
public abstract class StateBehaviour : DataAsset
{
    /// <summary>The state that calls, as it is at the time of the call.</summary>
    [field: NonSerialized]
    public AnimatorStateInfo State { get; internal set; }

    protected internal virtual void OnEnter(Animator animator, int layer)
    {
    }

    /// <summary>Each frame while the state plays, also while it fades in or out.</summary>
    protected internal virtual void OnUpdate(Animator animator, int layer)
    {
    }

    protected internal virtual void OnExit(Animator animator, int layer)
    {
    }

    /// <summary>A state of the nested machine was entered from outside of it.</summary>
    protected internal virtual void OnEnterMachine(Animator animator, int layer)
    {
    }
}
