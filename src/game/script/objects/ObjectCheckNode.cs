namespace Zelk;

public sealed class ObjectCheckNode : RelativeObjectNode
{
    public override void Start() => Done(GetRelativeObject() != null);
}
