namespace Zelk;

/// <summary>Saves some time after something was achieved.</summary>
public sealed class CircleSavesController : Component
{
    /// <summary>A save is due.</summary>
    public bool Waiting { get; private set; }

    public void Save() => Waiting = true;

    public void Reset() => Waiting = false;

    protected override void OnDisable() => Reset();
}
