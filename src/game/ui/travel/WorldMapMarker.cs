namespace Zelk;

/// <summary>Turns about itself, so that the party is found at a glance.</summary>
public sealed class WorldMapMarker : Component
{
    /// <summary>Degrees in a second.</summary>
    public float speed = 100;

    protected override void OnStep() => SceneObject.LocalRotation *= Rotations.Euler(0, 0, Time.Delta * speed);
}
