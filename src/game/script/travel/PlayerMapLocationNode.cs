namespace Zelk;

/// <summary>Goes on in one level, and ends the script in all others.</summary>
public sealed class PlayerMapLocationNode : MapLocationNode
{
    public override void Start()
    {
        if (!IsThere)
            Cancel();
    }
}
