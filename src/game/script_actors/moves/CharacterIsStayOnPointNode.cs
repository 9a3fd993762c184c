namespace Zelk;

/// <summary>Asks whether somebody stands in the cell of a place.</summary>
public sealed class CharacterIsStayOnPointNode : PointNode
{
    public override void Start() =>
        Done(TryGetCharacter(out var who) && FindPoint(OwnerComponent).Exists(out var point) && StandsOn(who, point));

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("pointName", ref pointName, always: true);
        keys.Flag("relative", ref relative);
    }
}
