using System.Globalization;

namespace Zelk;

/// <summary>The Geiger counter: its needle shows the dose that the player has taken, its number what the place gives off.</summary>
public sealed class RadArrowHUD : GeigerClicks
{
    const float Background = 0.57f;

    ProgressArrow _arrow = null!;
    Label _value = null!;

    [NonSerialized]
    float _updateTime;

    [NonSerialized]
    float _lastRandom;

    /// <summary>The zones that the player is in; only the way over the ground counts.</summary>
    public static float InRadius(CharacterComponent character, out float power)
    {
        var nearest = -1f;
        power = 0;
        foreach (var zone in Game.World.RadiationZones)
        {
            if (!zone.IsInsideZone(character))
                continue;
            var offset = character.Position - zone.Position;
            Consider(zone, (offset.X * offset.X) + (offset.Z * offset.Z), ref nearest, ref power);
        }
        return nearest;
    }

    protected override float FindZone(CharacterComponent player, out float power) =>
        InRadius(player, out power) * (Game.World.IsOnWorldMap ? RadiationZone.WORLD_MAP_DISTANCE_SCALE : 1);

    protected override void OnEnable() => _updateTime = 0;

    protected override void OnStep()
    {
        _updateTime -= Time.Delta;
        if (_updateTime <= 0)
        {
            _updateTime = Rand.ForShow.Range(1f, 2f);
            _lastRandom = Background + Rand.ForShow.Range(0f, 0.25f);
            _value.Text = (_lastRandom + _radLevel).ToString("0.000", CultureInfo.InvariantCulture);
        }
        if (Game.World.PlayerCharacter.Exists(out var player))
            _arrow.Progress = DoseOf(player) * 1.5f;
        UpdateActive(Time.Delta);
    }
}
