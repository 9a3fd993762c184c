namespace Zelk;

/// <summary>Were there others here, or others of a faction, and are they all dead?</summary>
public sealed class AreAllAroundDeadNode : FindObjectNode
{
    string filterFractionName = "";

    public override void Start()
    {
        var fraction = Game.World.relationship.GetFractionIndex(filterFractionName);
        var others = App.Current.Scene.FindAll<CharacterComponent>();
        others.RemoveAll(x => x.IsPlayerOrTeammate || (filterFractionName.Length > 0 && x.Character.FractionIdx != fraction));
        Done(others.Count > 0 && others.TrueForAll(static x => x.IsDead));
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("filterFractionName", ref filterFractionName);
    }
}
