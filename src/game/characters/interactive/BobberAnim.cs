/*
 * Moves an object around its starting place along cosine and sine curves, with a random speed and
 * phase so that several floats don't move in step.
 */
using System.Numerics;

namespace Zelk;

/// <summary>A float on the water: it swings to and fro, and dips now and then.</summary>
public sealed class BobberAnim : Component
{
    const float RandomMaxTime = 100;

    Vector2 _speedRange = Vector2.One;
    float _amplitudeX = 1;
    float _amplitudeY = 1;
    float _omegaX = 1;
    float _omegaY = 1;

    [NonSerialized]
    float _index;

    [NonSerialized]
    float _speed;

    [NonSerialized]
    Vector3 _pos;

    protected override void OnStart() =>
        (_speed, _pos, _index) = (Rand.ForShow.Range(_speedRange.X, _speedRange.Y), SceneObject.LocalPosition, Rand.ForShow.Range(0, RandomMaxTime));

    protected override void OnStep()
    {
        _index += Time.Delta * _speed;
        // The absolute value keeps the dip on one side of the start: with the default amplitudes,
        // an index of 0 gives an offset of -1 across and 0 down.
        SceneObject.LocalPosition = _pos - new Vector3(_amplitudeX * MathF.Cos(_index * _omegaX), MathF.Abs(_amplitudeY * MathF.Sin(_omegaY * _index)), 0);
    }
}
