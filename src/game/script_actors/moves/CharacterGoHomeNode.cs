namespace Zelk;

/// <summary>Sends somebody back to a level that the party has visited, where they are found again. Nothing happens there itself.</summary>
public sealed class CharacterGoHomeNode : FindObjectNode
{
    string level = "";
    float x;
    float z;

    public override void Start()
    {
        // Nobody leaves the picture behind the main menu.
        if (!Game.World.IsMainMenuMode && Game.World.LevelName != level && TryGetCharacter(out var who))
            Game.World.SendTo(who, level, new(x, 0, z));
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("level", ref level, always: true);
        keys.Number("x", ref x);
        keys.Number("z", ref z);
    }
}
