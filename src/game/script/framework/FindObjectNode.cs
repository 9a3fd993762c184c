namespace Zelk;

/// <summary>A step that acts on an object, which is the script's own unless another one is named.</summary>
public class FindObjectNode : StateNode
{
    public string objectName = "";

    public SceneObject? GetObject() => GetObjectByName(objectName);

    /// <summary>A name may hold $TOKENS$ when it begins with one.</summary>
    public SceneObject? GetObjectByName(string name)
    {
        if (name.Length == 0)
            return gameObject;
        return GameUtils.FindHierarchicalObject(name[0] == '$' ? Expand(name) : name);
    }

    protected override void Keys(NodeKeys keys) => keys.Text("objectName", ref objectName);
}
