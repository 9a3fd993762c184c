namespace Zelk;

/// <summary>Makes the collider beside it a roof that keeps the rain out. No level has one yet: it waits for authors.</summary>
public sealed class RainBlocker : Component
{
    [NonSerialized]
    Collider? roof;

    protected override void OnEnable()
    {
        roof = Get<Collider>();
        if (roof != null)
            Game.World.Weather.AddRoof(roof);
    }

    protected override void OnDisable()
    {
        // It may go together with this.
        Game.World.Weather.RemoveRoof(roof!);
    }
}
