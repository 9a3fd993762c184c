using System.Numerics;

namespace Zelk;

/// <summary>After dark the instruments that everybody in the party wears shed a little light around them.</summary>
public sealed class InstrumentGlow : Component
{
    const float Strength = 1.4f;
    const float Reach = 13;

    /// <summary>Higher than the instruments, so that the light lies around people and not on them.</summary>
    static readonly Vector3 OverTheHead = new(0, 4.2f, 0);

    [NonSerialized]
    readonly List<Light> lights = [];

    [NonSerialized]
    readonly List<CharacterComponent> party = [];

    protected override void OnStep()
    {
        var (world, player) = (Game.World, Game.World.PlayerCharacter);
        var dark = world.Weather.IsOutdoor ? DimByDay.DarkAt(world.worldTime.SecondsDay / 3600f) : 1;
        party.Clear();
        if (dark > 0 && player != null)
        {
            world.GetAllTeamMatesNoAlloc(party);
            party.RemoveAll(static x => !x.IsHuman || x.IsDead);
            party.Add(player);
        }
        while (lights.Count < party.Count)
            lights.Add(Make());
        for (var i = 0; i < lights.Count; i++)
        {
            lights[i].Enabled = i < party.Count;
            if (i < party.Count)
                (lights[i].SceneObject.Position, lights[i].Intensity) = (party[i].Position + OverTheHead + (party[i].SceneObject.Forward * 1.2f), Strength * dark);
        }
    }

    Light Make()
    {
        var light = new SceneObject("Glow", SceneObject).Add<Light>();
        (light.Color, light.Range) = (Color.Hex("#ffc98a"), Reach);
        return light;
    }
}
