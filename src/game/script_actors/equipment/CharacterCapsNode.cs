/*
 * Changes the character's role, and replaces their controller when that changes whether the AI
 * runs them.
 */
namespace Zelk;

/// <summary>Somebody joins the party, leaves it, or becomes the one who is played.</summary>
public sealed class CharacterCapsNode : FindObjectNode
{
    Character.CharacterCaps caps;

    public override void Start()
    {
        // An unchanged role stops here, so JoinTime isn't recorded again.
        if (!TryGetCharacter(out var who) || who.Character.Caps.Value == caps)
            return;
        // Must be read before the role is set, for the comparison below.
        var wasAi = who.IsAi;
        who.Character.Caps.Set(caps);
        if (caps == Character.CharacterCaps.TeamMate)
            who.Character.results.AddDataMax(CharacterResults.Data.JoinTime, Game.World.worldTime.Time);
        if (who.IsAi == wasAi)
            return;
        who.Controller?.Destroy(who);
        who.InvalidateController();
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Choice("caps", ref caps, required: true);
    }
}
