namespace Zelk;

public sealed partial class Game
{
    /// <summary>Starts the script graph at a path for an object.</summary>
    public void PlayBehavior(string path, SceneObject go, bool delayed)
    {
    }

    /// <summary>Starts the script graph in a text for an object.</summary>
    public void PlayState(TextAsset? script, SceneObject go)
    {
    }

    /// <summary>Drops the running scripts of an object without telling them.</summary>
    public void StopState(SceneObject go)
    {
    }
}
