namespace Zelk;

/// <summary>Sends somebody back to a level that the party has visited, where they are found again. In that level itself they may walk to their place.</summary>
public sealed class CharacterGoHomeNode : FindObjectNode
{
    string level = "";
    float x;
    float z;
    bool walk;

    public override void Start()
    {
        // Nobody leaves the picture behind the main menu.
        if (Game.World.IsMainMenuMode || !TryGetCharacter(out var who))
            return;
        if (Game.World.LevelName != level)
            Game.World.SendTo(who, level, new(x, 0, z));
        else if (walk)
            who.MoveTo(new(x, 0, z), 0, false);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("level", ref level, always: true);
        keys.Number("x", ref x);
        keys.Number("z", ref z);
        keys.Flag("walk", ref walk, usual: false);
    }
}
