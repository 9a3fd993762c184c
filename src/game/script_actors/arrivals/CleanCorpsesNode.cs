namespace Zelk;

/// <summary>Clears the dead away, usually those who have nothing left to take.</summary>
public sealed class CleanCorpsesNode : StateNode
{
    string filterFractionName = "";
    bool cleanIfEmptyInventoty = true;

    public override void Start()
    {
        if (TryGetPlayer(out var player) && player.InBattle)
            return;
        var fraction = Game.World.relationship.GetFractionIndex(filterFractionName);
        foreach (var body in App.Current.Scene.FindAll<CharacterComponent>())
        {
            if (!body.IsDead || body.IsPlayerOrTeammate || (filterFractionName.Length > 0 && body.Character.FractionIdx != fraction))
                continue;
            if (cleanIfEmptyInventoty)
            {
                // There may be something in the pockets that nobody has looked into yet.
                body.OnDeadLoot(false);
                if (!body.Character.Inventory.IsEmpty)
                    continue;
            }
            body.Deactivate();
            body.SceneObject.SetActive(false);
        }
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("filterFractionName", ref filterFractionName);
        keys.Flag("cleanIfEmptyInventoty", ref cleanIfEmptyInventoty, usual: true);
    }
}
