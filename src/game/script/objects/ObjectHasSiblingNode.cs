namespace Zelk;

/// <summary>Asks for a child by its name or path, after a "/" by the end of its name, or for any.</summary>
public sealed class ObjectHasSiblingNode : RelativeObjectNode
{
    string siblingName = "";

    public override void Start()
    {
        var target = GetRelativeObject();
        Done(target != null && target.Children.Count > 0 && HasChild(target));
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("siblingName", ref siblingName);
    }

    bool HasChild(SceneObject target)
    {
        if (siblingName.Length == 0)
            return true;
        if (siblingName[0] != '/')
            return target.Find(siblingName) != null;
        foreach (var child in target.Children)
            if (child.Name.IndexOf(siblingName[1..], StringComparison.Ordinal) > 0)
                return true;
        return false;
    }
}
