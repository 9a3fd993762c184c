namespace Zelk;

public sealed partial class Game
{
    /// <summary>Starts a script for an object, now or with the next pass of scripts.</summary>
    public void PlayState(StateNode? node, SceneObject go, bool delayed)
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
