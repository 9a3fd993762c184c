namespace Zelk;

/// <summary>Starts another script for the same owner, and goes on without waiting for it.</summary>
public sealed class PlayStateNode : FindObjectNode
{
    string script = "";
    string relativeName = "";
    Mode mode;
    StateNode? _cached;

    public enum Mode
    {
        ScriptNameDirect,
        ScriptNameRelative,
    }

    public override void Start()
    {
        var path = mode == Mode.ScriptNameDirect ? script : GetRelativeName();
        if (_cached is null && path.Length > 0)
            _cached = CacheGameData.LoadSequenceFromPath(path);
        Game.World.PlayState(_cached, gameObject, false);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("script", ref script);
        keys.Text("relativeName", ref relativeName);
        if (!keys.Writes)
            mode = keys.Record["relativeName"] != null ? Mode.ScriptNameRelative : Mode.ScriptNameDirect;
    }

    /// <summary>The object lends its name only: each of many can have a script of its own.</summary>
    string GetRelativeName()
    {
        var target = GetObject();
        return target == null ? "" : $"{script}{target.Name}.{relativeName}";
    }
}
