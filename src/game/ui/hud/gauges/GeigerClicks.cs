namespace Zelk;

/// <summary>A counter that clicks the faster, the nearer and the stronger a radiation zone is.</summary>
public abstract class GeigerClicks : Component
{
    const float WorldMapPower = 25;
    const float Reach = 10;

    protected GeigerProto? _geiger;

    /// <summary>What the zone adds to the reading.</summary>
    [NonSerialized]
    protected float _radLevel;

    [NonSerialized]
    float _lastPlay;

    public void UpdateActive(float delta)
    {
        _lastPlay += delta;
        var player = Game.World.PlayerCharacter;
        if (player == null)
            return;
        var squared = FindZone(player, out var power);
        if (Game.World.IsOnWorldMap)
            power *= WorldMapPower;
        if (squared <= 0)
        {
            _radLevel = 0;
            return;
        }
        var distance = MathF.Sqrt(squared);
        _radLevel = (power * MathF.Max(0, Reach / distance)) + 0.25f;
        if (_lastPlay <= distance / MathF.Max(2, 2 * power))
            return;
        _lastPlay = 0;
        player.PlaySound(_geiger == null ? null : _geiger.Clip, 1, CharacterComponent.AudioSourceType.Character);
    }

    /// <summary>The square of the distance to the zone that counts; -1 without one.</summary>
    protected abstract float FindZone(CharacterComponent player, out float power);

    /// <summary>As a share of the most that anybody can take.</summary>
    protected static float DoseOf(CharacterComponent player) => (player.Character.Radiation?.Value ?? 0) / Radiation.MaxRadiation;

    /// <summary>A nearer zone takes the place of one seen before, but never makes the reading weaker.</summary>
    protected static void Consider(Zone zone, float squared, ref float nearest, ref float power)
    {
        if (nearest >= 0 && squared >= nearest)
            return;
        (nearest, power) = (squared, MathF.Max(power, zone.CalcPower));
    }
}
