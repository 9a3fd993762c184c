namespace Zelk;

/// <summary>Does somebody stand on any of the places below one, or on that one if it has none?</summary>
public sealed class CharacterIsStayOnOneOfPointNode : PointNode
{
    string filter = "";

    public override void Start()
    {
        var parent = TryGetCharacter(out var who) ? FindPoint(who) : null;
        Done(who != null && parent != null && StandsOnAny(who, parent));
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("pointName", ref pointName, always: true);
        keys.Flag("relative", ref relative);
        keys.Text("filter", ref filter);
    }

    bool StandsOnAny(CharacterComponent who, SceneObject parent)
    {
        foreach (var child in parent.Children)
            if (Fits(child, filter) && StandsOn(who, child))
                return true;
        return parent.Children.Count == 0 && StandsOn(who, parent);
    }
}
