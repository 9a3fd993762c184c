namespace Zelk;

/// <summary>Asks about an object or, with a relative name, about the one that is called "OBJECT.NAME".</summary>
public abstract class RelativeObjectNode : FindObjectNode
{
    string relativeName = "";
    Mode mode;

    public enum Mode
    {
        ObjectNameDirect,
        ObjectNameRelative,
    }

    protected SceneObject? GetRelativeObject()
    {
        var target = GetObject();
        return target == null || mode == Mode.ObjectNameDirect ? target : GetObjectByName($"{target.Name}.{relativeName}");
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("relativeName", ref relativeName);
        if (!keys.Writes)
            mode = keys.Record["relativeName"] != null ? Mode.ObjectNameRelative : Mode.ObjectNameDirect;
    }
}
