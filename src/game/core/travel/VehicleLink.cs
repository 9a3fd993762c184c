/*
 * Derives lamps, brake lights and engine sound in every step from the vehicle's speed, the
 * player's path and the time of day. Drive picks load and brakes, OnStep eases _engineForce
 * towards that load, and Sound turns the eased force into pitch and volume. The sound for an empty
 * tank comes through an event, heard only while the component is enabled.
 */
using System.Numerics;

namespace Zelk;

/// <summary>What the vehicle on the map of the world shows and sounds like: its lamps, its brakes and its engine.</summary>
public sealed class VehicleLink : Component
{
    const float BrightestBrakes = 10;
    const float StoppingDistance = 2;

    SceneObject? _mainLight;
    Light[] _breakLights = [];

    /// <summary>The engine under load, and idling.</summary>
    AudioSource? _soundD;
    AudioSource? _soundN;
    AudioSource? _soundNoFuel;

    /// <summary>How hard the engine works, 0 to 1.</summary>
    [NonSerialized]
    float _engineForce;

    protected override void OnEnable() => Game.World.gameEvents.onVehicleFuelFinished += OnFuelEnd;

    protected override void OnDisable() => Game.World.gameEvents.onVehicleFuelFinished -= OnFuelEnd;

    protected override void OnStep()
    {
        var night = !Game.World.Weather.IsDay;
        var (load, rate, brakes, lit) = Drive(night);
        _engineForce = Maths.Toward(_engineForce, load, rate * Time.Delta);
        if (_mainLight != null)
            _mainLight.SetActive(night);
        foreach (var light in _breakLights)
        {
            light.SceneObject.SetActive(lit);
            light.Intensity = Maths.Clamp(brakes, 0, BrightestBrakes);
        }
        Sound();
    }

    (float Load, float Rate, float Brakes, bool Lit) Drive(bool night)
    {
        var speed = Game.World.VehicleCurrentSpeed;
        // A reported speed wins over the path: at 0.3 the brakes get 0.7, lit only at night.
        if (speed > 0)
            return (Maths.Clamp01(speed), 2, 1 - Maths.Clamp01(speed), night);
        var (rest, player) = (night ? 2f : 0, Game.World.PlayerCharacter);
        if (player == null || !player.HasPath || player.InWaiting)
            return (0, 1, rest + BrightestBrakes, true);
        if (player._path.Count > 1)
            return (1, 2, rest, night);
        // On the last path point the brakes brighten with nearness: 1.5 away gives 10 - 7.5 = 2.5
        // by day and 4.5 at night; from 2 on only the night glow is left.
        var left = Vector3.Distance(player.Position, player._path[0].GetPosition());
        var brakes = rest + MathF.Max(0, BrightestBrakes - (5 * left));
        return left < StoppingDistance ? (0, 1, brakes, true) : (1, 2, brakes, night);
    }

    void Sound()
    {
        var runs = Game.World.VehicleHasFuel;
        // Without fuel the pitch keeps its last value and only the volume drops to 0. A force up
        // to two thirds stays at pitch 1, full force gives 1.5.
        if (_soundD != null)
            (_soundD.Pitch, _soundD.Volume) = (runs ? Maths.Clamp(_engineForce * 1.5f, 1, 3) : _soundD.Pitch, runs ? _engineForce : 0);
        if (_soundN != null)
            _soundN.Volume = runs ? 1 - _engineForce : 0;
    }

    void OnFuelEnd()
    {
        if (_soundNoFuel != null)
            _soundNoFuel.Play();
    }
}
