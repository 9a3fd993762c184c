namespace Zelk;

/// <summary>Kills a whole faction; without a name, those who belong to none.</summary>
public sealed class CharactersKillAllNode : StateNode
{
    string fraction = "";

    public override void Start()
    {
        var index = Game.World.relationship.GetFractionIndex(fraction);
        foreach (var character in GameUtils.FindAllComponentsInObjects<CharacterComponent>([]))
            if (character.Character.FractionIdx == index)
                character.Kill(CharacterComponent.regularKillMode);
    }

    protected override void Keys(NodeKeys keys) => keys.Text("fraction", ref fraction, always: true);
}
