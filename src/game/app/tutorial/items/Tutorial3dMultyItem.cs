namespace Zelk;

/// <summary>One of several things that share an id; the tutorial points out the nearest.</summary>
public sealed class Tutorial3dMultyItem : Tutorial3DItem
{
    static readonly Dictionary<string, List<Tutorial3dMultyItem>> _items = [];

    string _id = "";

    public override string Id => _id;

    public static Tutorial3dMultyItem? GetNearestToPlayer(string id) =>
        _items.TryGetValue(id, out var items) ? TutorialHelpers.GetNearestToPlayer(items) : null;

    protected override void OnEnable()
    {
        Init(SceneObject, _id);
        if (!_items.TryGetValue(_id, out var items))
            _items.Add(_id, items = []);
        items.Add(this);
    }

    /// <summary>The others go on answering to the id.</summary>
    protected override void OnDisable()
    {
        if (!_items.TryGetValue(_id, out var items))
            return;
        items.Remove(this);
        if (items.Count == 0)
            _items.Remove(_id);
    }

    protected override void OnDestroy()
    {
        if (Game.World != null)
            Game.World.TutorialController.ForgetItem(this);
    }
}
