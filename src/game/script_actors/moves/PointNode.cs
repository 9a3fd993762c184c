namespace Zelk;

/// <summary>A step about somebody and a place of the level. A relative one belongs to the script's owner.</summary>
public abstract class PointNode : FindObjectNode
{
    protected string pointName = "";
    protected bool relative;

    /// <summary>Of an owner called "Guard", "/Post" is the child, and "Post" the place called "Guard.Post".</summary>
    protected SceneObject? FindPoint(EntityComponent? reader)
    {
        if (!relative)
            return GameUtils.FindInLevel(GameUtils.ParseValue(reader, pointName));
        return gameObject == null ? null : GameUtils.FindInLevel(gameObject.Name + (pointName.StartsWith('/') ? "" : ".") + pointName);
    }

    /// <summary>Any of the places below one or, with a filter, of those whose names have it after their beginning.</summary>
    protected static SceneObject? DrawChild(SceneObject? parent, string filter)
    {
        if (parent == null)
            return null;
        var fitting = new List<SceneObject>();
        foreach (var child in parent.Children)
            if (Fits(child, filter))
                fitting.Add(child);
        return fitting.Count == 0 ? null : fitting[Rand.Range(0, fitting.Count)];
    }

    protected static bool Fits(SceneObject child, string filter) =>
        filter.Length == 0 || child.Name.IndexOf(filter.StartsWith('/') ? filter[1..] : filter, StringComparison.Ordinal) > 0;

    protected static bool StandsOn(CharacterComponent who, SceneObject point) =>
        Pathfinder.Instance.Exists(out var grid) && grid.FindNode(who.Position) is { } cell && cell == grid.FindNode(point.Position);
}
