namespace Zelk;

/// <summary>Asks whether an object is there.</summary>
public sealed class ObjectCheckNode : RelativeObjectNode
{
    public override void Start() => Done(GetRelativeObject() != null);
}
