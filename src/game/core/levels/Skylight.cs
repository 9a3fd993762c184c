namespace Zelk;

/// <summary>The day that a room gets through its vanished roof. The roof's shadow stays, and would leave the room dark at noon.</summary>
public sealed class Skylight : Component
{
    const float AtNoon = 2.8f;

    [NonSerialized]
    public AutoOverlap? Room;

    [NonSerialized]
    Light? light;

    protected override void OnStart()
    {
        light = SceneObject.Add<Light>();
        (light.Color, light.Range) = (Color.Hex("#ffeed6"), 17);
        Shine();
    }

    protected override void OnStep() => Shine();

    void Shine()
    {
        light!.Intensity = AtNoon * (1 - DimByDay.DarkAt(Game.World.worldTime.SecondsDay / 3600f));
        light.Enabled = light.Intensity > 0 && Room != null && Room.IsAnyBodyHome;
    }
}
