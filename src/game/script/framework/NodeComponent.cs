namespace Zelk;

/// <summary>
/// For authors of levels: a script in a template's own data, played by its buttons and animations, which call
/// <see cref="PlayState"/>. It is one graph, however often it plays.
/// </summary>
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
