using JSon;

namespace Zelk;

/// <summary>
/// A step of a script. It is started once each time it is played, then stepped until it has a result, which says
/// which of the next steps are played.
/// </summary>
[Storable]
public abstract partial class StateNode
{
    const int Fresh = -5;
    const int AllNextTime = -4;
    const int All = -3;
    const int Cancelled = -2;
    const int Waiting = -1;

    /// <summary>What the script runs for.</summary>
    public SceneObject? gameObject { get; private set; }

    /// <summary>The number of the next step, from 0, or one of the codes above.</summary>
    public int Result { get; protected set; } = Fresh;

    /// <summary>The next steps. A place may be empty, and a step may stand in several, also before itself.</summary>
    public StateNode?[] SubStates { get; private set; } = new StateNode?[1];

    public void InitState(SceneObject? owner) => (gameObject, Result) = (owner, Fresh);

    /// <summary>What the step does. One that neither waits nor chooses is finished, and all next steps follow.</summary>
    public virtual void Start()
    {
    }

    /// <summary>Goes on, and is true when nobody need ask again.</summary>
    public virtual bool Process()
    {
        if (Result == Cancelled)
            return true;
        if (Result == Fresh)
            Result = All;
        OnUpdate();
        switch (Result)
        {
            case AllNextTime:
                Result = All;
                return false;
            case Waiting:
                return false;
            case All:
                foreach (var next in SubStates)
                    Game.World.PlayState(next, gameObject, false);
                return true;
            default:
                if (Result >= 0 && Result < SubStates.Length)
                    Game.World.PlayState(SubStates[Result], gameObject, false);
                return true;
        }
    }

    public void ClearLinks() => SubStates = new StateNode?[1];

    public void AddSubState(int index, StateNode? sub)
    {
        if (index >= SubStates.Length)
            ResizeSubStates(index + 1);
        SubStates[index] = sub;
    }

    public void ResizeSubStates(int count)
    {
        // A new array, since the old one may be playing.
        var states = new StateNode?[count];
        Array.Copy(SubStates, states, Math.Min(count, SubStates.Length));
        SubStates = states;
    }

    /// <summary>Comes with every <see cref="Process"/>; steps that wait look here whether they may go on.</summary>
    protected virtual void OnUpdate()
    {
    }

    protected virtual void OnCancel()
    {
    }

    protected bool IsWaiting => Result == Waiting;

    /// <summary>Goes on with one next step: for a question, 0 means yes and 1 no.</summary>
    protected void Done(int slot) => Finish(slot);

    protected void Done(bool answer)
    {
        missing = null;
        Finish(answer ? 0 : 1);
    }

    /// <summary>Goes on with all next steps, now or when asked the next time.</summary>
    protected void DoneAll(bool delayed) => Finish(delayed ? AllNextTime : All);

    /// <summary>Stays, and is asked again in every frame.</summary>
    protected void Wait() => Result = Waiting;

    /// <summary>Leaves without a next step. Whoever calls <see cref="Done(int)"/> later, such as a screen, resumes it at once.</summary>
    protected void Cancel()
    {
        Result = Cancelled;
        OnCancel();
    }

    void Finish(int result)
    {
        var resumed = Result == Cancelled;
        Result = result;
        if (resumed)
            Game.World.ScriptRunner.Resume(this);
    }
}
