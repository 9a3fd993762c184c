namespace Zelk;

/// <summary>Somebody stops, and gives up what they were about to do.</summary>
public sealed class CharacterStopNode : FindObjectNode
{
    public override void Start()
    {
        if (TryGetCharacter(out var who))
        {
            MoveMemory.Forget(who.Character);
            who.Stop(false);
            who.StopAction();
        }
        DoneAll(false);
    }
}
