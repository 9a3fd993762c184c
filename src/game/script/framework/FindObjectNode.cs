using System.Diagnostics.CodeAnalysis;

namespace Zelk;

/// <summary>A step that acts on an object, which is the script's own unless another one is named.</summary>
public class FindObjectNode : StateNode
{
    public string objectName = "";

    public SceneObject? GetObject() => GetObjectByName(objectName);

    /// <summary>False when there is no such object, and when it is nobody.</summary>
    protected bool TryGetCharacter([NotNullWhen(true)] out CharacterComponent? who) => TryGetCharacter(GetObject(), out who);

    protected bool TryGet<T>([NotNullWhen(true)] out T? part) where T : Component => TryGet(GetObject(), out part);

    protected override void Keys(NodeKeys keys) => keys.Text("objectName", ref objectName);
}
