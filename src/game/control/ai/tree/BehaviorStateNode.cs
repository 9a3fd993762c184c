using System.Diagnostics.CodeAnalysis;

namespace Zelk;

/// <summary>A node of the tree by which somebody fights. The node above ticks it in each frame until it has succeeded or failed.</summary>
public class BehaviorStateNode : StateNode
{
    public enum BehaviourResult
    {
        Success,
        Fail,
        InProgress,
    }

    /// <summary>Was entered and has not come to a result.</summary>
    public bool InProgress { get; private set; }

    /// <summary>What most nodes are about. None when the graph names no node, or a step of a script.</summary>
    protected BehaviorStateNode? FirstChild => ChildAt(0);

    /// <summary>The only way in which a node ticks another.</summary>
    public static BehaviourResult ProcessNode(BehaviorStateNode node)
    {
        if (!node.InProgress)
            node.Enter();
        var result = node.Tick();
        if (result != BehaviourResult.InProgress)
            node.Exit();
        return result;
    }

    public void Enter()
    {
        InProgress = true;
        OnEntered();
    }

    public void Exit()
    {
        InProgress = false;
        OnExited();
    }

    public virtual BehaviourResult Tick() => BehaviourResult.Success;

    /// <summary>Ticks the tree below its root, and is true when the tree has finished.</summary>
    public override bool Process() => FirstChild is { } child && ProcessNode(child) != BehaviourResult.InProgress;

    /// <summary>For a node that is played by a script instead.</summary>
    protected bool ProcessAsStep() => base.Process();

    /// <summary>Calls off whatever is below, the deepest first.</summary>
    public void Reset()
    {
        for (var i = 0; i < SubStates.Length; i++)
        {
            if (ChildAt(i) is not { } child)
                continue;
            child.Reset();
            child.OnCancel();
            if (child.InProgress)
                child.Exit();
        }
    }

    /// <summary>Gives the whole tree the object of the character that it moves.</summary>
    public void SetGameObject(SceneObject go)
    {
        InitState(go);
        for (var i = 0; i < SubStates.Length; i++)
            ChildAt(i)?.SetGameObject(go);
    }

    public CharacterComponent? GetCharacter() => TryGetCharacter(gameObject, out var who) ? who : null;

    /// <summary>False for a graph in which a node comes back below itself. Such a tree would never end.</summary>
    internal bool IsTree(HashSet<BehaviorStateNode> above)
    {
        if (!above.Add(this))
            return false;
        for (var i = 0; i < SubStates.Length; i++)
            if (ChildAt(i)?.IsTree(above) == false)
                return false;
        return above.Remove(this);
    }

    protected virtual void OnEntered()
    {
    }

    protected virtual void OnExited()
    {
    }

    protected bool TryFindTarget(string reference, [NotNullWhen(true)] out CharacterComponent? target) =>
        TryGetCharacter(GameUtils.FindHierarchicalObject(Expand(reference)), out target);

    protected BehaviorStateNode? ChildAt(int index) => SubStates[index] as BehaviorStateNode;
}
