namespace Zelk;

/// <summary>The player sends the owner out of the way.</summary>
public sealed class CharacterGoAwayNode : StateNode
{
    public override void Start()
    {
        if (TryGetCharacter(gameObject, out var who) && TryGetPlayer(out var player))
            player.GoAway(who);
    }
}
