namespace Zelk;

/// <summary>What is left in the tank of the player's car, with a lamp that warns.</summary>
public sealed class FuelArrowHUD : Component
{
    const float Empty = 0.05f;
    const float Low = 0.2f;

    ProgressArrow _arrow = null!;
    SceneObject _lamp = null!;

    [NonSerialized]
    float _updateTime;

    protected override void OnEnable() => _updateTime = 0;

    protected override void OnStep()
    {
        if (Game.World.Vehicle is not { } vehicle)
            return;
        var left = vehicle.maxFuel > 0 ? vehicle.fuel / vehicle.maxFuel : 0;
        _arrow.Progress = left;
        if (left is >= Empty and < Low)
            _updateTime += Time.Delta;
        _lamp.SetActive(left < Empty || (left < Low && (int)(2 * _updateTime) % 2 == 0));
    }
}
