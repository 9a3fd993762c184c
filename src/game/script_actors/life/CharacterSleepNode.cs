/*
 * Finds the place named after the character, such as "Anna.sleep" for Anna, teleports them there
 * and then puts them to sleep with the bed's rotation; without such a place nothing happens.
 */
namespace Zelk;

/// <summary>Sends somebody to bed, which is the place called after them: NAME.sleep.</summary>
public sealed class CharacterSleepNode : FindObjectNode
{
    bool force;

    public override void Start()
    {
        // The force flag lifts only the checks for sleep; a dialog still keeps them up.
        if (!TryGetCharacter(out var who) || who.InDialog || (!force && (who.InSleep || who.InSleepTransition)))
            return;
        var bed = GameUtils.FindInLevel(who.Name + ".sleep");
        if (bed == null)
            return;
        who.Teleport(bed.Position, align: false, checkForObstacles: false);
        who.ToSleep(bed.Rotation, force, who.Character.HasKey("MIRROR_SLEEP"));
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Flag("force", ref force);
    }
}
