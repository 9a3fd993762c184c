namespace Zelk;

/// <summary>A script in a scene's own data, played by buttons and animations. It is one graph, however often it plays.</summary>
public sealed class NodeComponent : Component
{
    string mSource = "";

    [NonSerialized]
    StateNode? mRoot;

    public void SetRoot(StateNode? node) => mRoot = node;

    public void Load() => mRoot = CacheGameData.LoadSequence(mSource, Name);

    /// <summary>Scripts are written by their authors only.</summary>
    public void Save()
    {
    }

    public void PlayState()
    {
        if (mRoot is null)
            Load();
        Game.World.PlayState(mRoot, SceneObject, false);
    }
}
