/*
 * Reads a movement's name and a fade flag from the script, and has the character that
 * TryGetCharacter finds play it; without a character nothing happens.
 */
namespace Zelk;

/// <summary>Puts somebody into a pose or movement, at once or gently.</summary>
public sealed class PlayAnimNode : FindObjectNode
{
    const float FadeSeconds = 0.25f;

    string anim = "";
    bool crossFade;

    public override void Start()
    {
        if (!TryGetCharacter(out var who))
            return;
        if (crossFade)
            who.PlayCrossAnim(anim, FadeSeconds);
        else
            who.PlayAnim(anim);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("anim", ref anim);
        keys.Flag("fade", ref crossFade, usual: false);
    }
}
