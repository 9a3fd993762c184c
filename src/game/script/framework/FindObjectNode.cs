namespace Zelk;

/// <summary>A step that acts on an object, which is the script's own unless another one is named.</summary>
public class FindObjectNode : StateNode
{
    public string objectName = "";

    public SceneObject? GetObject() => GetObjectByName(objectName);

    protected override void Keys(NodeKeys keys) => keys.Text("objectName", ref objectName);
}
