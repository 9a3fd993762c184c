/*
 * Writes the mode straight to the character without looking at the weapon they hold. The script's
 * key is "shotmode", all lower case.
 */
namespace Zelk;

/// <summary>Says how somebody uses their weapon.</summary>
public sealed class CharacterSwitchShotModeNode : FindObjectNode
{
    ShotMode shotMode;

    public override void Start()
    {
        if (TryGetCharacter(out var who))
            who.Character.shotMode = shotMode;
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Choice("shotmode", ref shotMode, required: true);
    }
}
