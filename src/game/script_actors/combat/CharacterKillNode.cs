/*
 * Kills the character it finds with regularKillMode; finding nobody changes nothing.
 */
namespace Zelk;

/// <summary>Kills somebody.</summary>
public sealed class CharacterKillNode : FindObjectNode
{
    public override void Start()
    {
        if (TryGetCharacter(out var who))
            who.Kill(CharacterComponent.regularKillMode);
    }
}
