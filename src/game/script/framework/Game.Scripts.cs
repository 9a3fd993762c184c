namespace Zelk;

public sealed partial class Game
{
    internal ScriptRunner ScriptRunner { get; }

    /// <summary>Starts a script for an object. It goes on at once or, when delayed, with the next pass.</summary>
    public void PlayState(StateNode? node, SceneObject? owner, bool delayed) => ScriptRunner.Play(node, owner, delayed);

    /// <summary>Starts the script in a text for an object.</summary>
    public void PlayState(TextAsset? script, SceneObject? owner) => ScriptRunner.Play(script, owner);

    public void PlayScript(string path, SceneObject? owner, bool delayed) => ScriptRunner.PlayFile(path, owner, delayed);

    /// <summary>Drops the running scripts of an object without telling them.</summary>
    public void StopState(SceneObject? owner) => ScriptRunner.Stop(owner);

    public void StopStates() => ScriptRunner.StopAll();
}
