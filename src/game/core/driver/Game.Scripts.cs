namespace Zelk;

public sealed partial class Game
{
    /// <summary>The running scripts.</summary>
    readonly List<StateNode> mStates = [];

    /// <summary>Starts a script for an object, now or with the next pass of scripts.</summary>
    public void PlayState(StateNode? node, SceneObject go, bool delayed)
    {
        if (node is null)
            return;
        node.InitState(go);
        mStates.Add(node);
    }

    /// <summary>Starts the script graph in a text for an object.</summary>
    public void PlayState(TextAsset? script, SceneObject go)
    {
    }

    /// <summary>Drops the running scripts of an object without telling them.</summary>
    public void StopState(SceneObject go) => mStates.RemoveAll(x => x.gameObject == go);
}
