namespace Zelk;

/// <summary>Lets blood rise to its place. For blood of add-ons that comes out of the ground.</summary>
public sealed class BloodBloob : Component
{
    /// <summary>The height at which it stops.</summary>
    public float value = 1;

    /// <summary>Added in every frame to the time that it took.</summary>
    public float step = 0.1f;

    protected override void OnStep()
    {
        var place = SceneObject.LocalPosition;
        if (place.Y < value)
            SceneObject.LocalPosition = place with { Y = Math.Min(place.Y + Time.Delta + step, value) };
    }
}
