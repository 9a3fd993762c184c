namespace Zelk;

/// <summary>The character feels like a beast.</summary>
public sealed class ZooMan : Episode
{
    protected override string Key => "zoomanTimer";
}
