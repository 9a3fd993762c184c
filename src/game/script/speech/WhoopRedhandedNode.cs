/*
 * Checks that the named speaker is an active, living character, cancels if not, and otherwise has
 * it say one of a few random lines in red.
 */
using System.Globalization;

namespace Zelk;

/// <summary>Somebody has caught a thief and says so.</summary>
public sealed class WhoopRedhandedNode : StateNode
{
    const int Lines = 4;

    string customObject = "";

    public override void Start()
    {
        var speaker = GetObject();
        if (speaker == null || !speaker.ActiveInHierarchy || ComponentOf(speaker) is not CharacterComponent { IsDead: false } character)
        {
            Cancel();
            return;
        }
        // The upper bound of 5 is itself left out, so the number runs from 1 to 4 and completes
        // the localization key below.
        var line = Rand.ForShow.Range(1, Lines + 1).ToString(CultureInfo.InvariantCulture);
        character.Say(Localization.Localize("whoop._redhanded_attack.redhanded" + line), new Color(1, 0, 0));
    }

    public SceneObject? GetObject() => FindNamed(customObject);

    protected override void Keys(NodeKeys keys) => keys.Text("customObject", ref customObject);
}
