namespace Zelk;

/// <summary>Makes all of somebody's movements faster or slower.</summary>
public sealed class AnimSpeedNode : FindObjectNode
{
    float speed = 1;

    public override void Start()
    {
        if (TryGetCharacter(out var who))
            who.SetAnimSpeed(speed);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Number("speed", ref speed);
    }
}
