using System.Globalization;

namespace Zelk;

/// <summary>The speedometer of the player's car, with the way it has gone.</summary>
public sealed class SpeedArrowHUD : Component
{
    const float TopShare = 0.9f;
    const float Haste = 4;

    Label _distance = null!;
    ProgressArrow _arrow = null!;

    [NonSerialized]
    float curValue;

    /// <summary>At full speed the needle trembles.</summary>
    [NonSerialized]
    float _maxSpeedDistortion;

    [NonSerialized]
    float _maxSpeedDistortionUpdateTime;

    [NonSerialized]
    float shownDistance = -1;

    protected override void OnStep()
    {
        if (Game.World.Vehicle is not { } vehicle)
            return;
        _maxSpeedDistortionUpdateTime -= Time.Delta;
        if (_maxSpeedDistortionUpdateTime <= 0)
            (_maxSpeedDistortionUpdateTime, _maxSpeedDistortion) = (Rand.ForShow.Range(1f, 2f), Rand.ForShow.Range(-0.1f, 0.1f));
        var player = Game.World.PlayerCharacter;
        // An old record may know no speed.
        var share = player == null || vehicle.speed <= 0 ? 0 : player.MoveSpeed / (vehicle.speed * 1.7f);
        var target = Math.Clamp(share - 0.5f, 0, TopShare + _maxSpeedDistortion);
        curValue = Maths.Lerp(curValue, target, Maths.Clamp01(Haste * Time.Delta));
        _arrow.Progress = curValue;
        // The last digit moves rarely.
        if (MathF.Round(vehicle.distance) is var distance && distance != shownDistance)
            _distance.Text = ((shownDistance = distance) / 10).ToString("0000.0", CultureInfo.InvariantCulture);
    }
}
