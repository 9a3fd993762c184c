/*
 * Forwards the calls for a throw's marks to ThrowMarks, which does the work. OnCreate links it to
 * _damageRadius and _trajectory, so those two must be set by then.
 */
using System.Numerics;

namespace Zelk;

// Doors to the marks of a throw.
public sealed partial class PlayerHUD
{
    SceneObject? _damageRadius;
    Trajectory3DRenderer? _trajectory;
    BthHUD? _bth;

    public BthHUD BTH => Part(ref _bth);

    internal ThrowMarks ThrowMarks { get; } = new();

    public void SetDamageRadius(int radius) => ThrowMarks.SetRadius(radius);

    public void SetPosDamageRadius(Vector3 pos, Vector3 offset) => ThrowMarks.SetPlace(pos, offset);

    public void ShowDamageAreaAndTrajectory(Vector3 position) => ThrowMarks.Show(position);

    public void HideDamageAreaAndTrajectory() => ThrowMarks.Hide();
}
