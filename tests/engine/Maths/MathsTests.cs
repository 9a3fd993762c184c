/*
 * Pins the conventions and edge cases of the engine's maths: handedness, order of turns, random
 * draws, zero-sized input and smoothing. The tests need no app; the one on draws works on the
 * shared state of Rand and therefore seeds it first. Vectors that may carry rounding go through
 * Near.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class MathsTests
{
    [Fact]
    public void Space_is_left_handed_and_rolls_come_before_pitches_before_yaws()
    {
        (Vector3 Angles, Vector3 From, Vector3 To)[] cases =
        [
            (new(0, 90, 0), Vector3.UnitZ, Vector3.UnitX),
            (new(90, 0, 0), Vector3.UnitZ, -Vector3.UnitY),
            (new(0, 0, 90), Vector3.UnitX, Vector3.UnitY),
            (new(90, 90, 0), Vector3.UnitY, Vector3.UnitX),
            (new(0, 90, 90), Vector3.UnitX, Vector3.UnitY),
        ];
        // The single turns fix the signs, the last two cases the order. For (90, 90, 0) the pitch
        // takes Y to Z and the yaw takes Z to X; yawing first would end at Z.
        foreach (var (angles, from, to) in cases)
            Near(to, Vector3.Transform(from, Rotations.Euler(angles)));
        // Rotations are compared rather than angles, because at a pitch of 90 or 270 different
        // angles describe the same rotation.
        foreach (var angles in (Vector3[])[new(20, 300, 40), new(340, 10, 200), new(90, 30, 0), new(270, 45, 0)])
            Assert.Equal(0, Rotations.Angle(Rotations.Euler(angles), Rotations.Euler(Rotations.ToEuler(Rotations.Euler(angles)))), 0.2f);
        Near(Vector3.UnitX, Vector3.Transform(Vector3.UnitZ, Rotations.Look(Vector3.UnitX)));
        // Straight down is parallel to the up axis, which then gives no sideways direction to
        // build the rotation from.
        Near(-Vector3.UnitY, Vector3.Transform(Vector3.UnitZ, Rotations.Look(-Vector3.UnitY)));
    }

    [Fact]
    public void Draws_keep_to_their_bounds_and_repeat_with_their_seed()
    {
        Rand.Seed(7);
        var state = Rand.State;
        var ints = Enumerable.Range(0, 2000).Select(_ => Rand.Range(-2, 3)).ToArray();
        // The upper end is left out for whole numbers, so 3 must not turn up, while 2000 draws are
        // plenty to meet the other five.
        Assert.Equal([-2, -1, 0, 1, 2], ints.Distinct().Order());
        Assert.Equal((5, 5f), (Rand.Range(5, 5), Rand.Range(5f, 5f)));
        // With the ends swapped the first one is still included and the second left out: 3 down to
        // -1.
        Assert.All(Enumerable.Range(0, 200), _ => Assert.InRange(Rand.Range(3, -2), -1, 3));
        // The width of this range does not fit an int, so subtracting the ends as ints would
        // overflow.
        Assert.InRange(Rand.Range(int.MinValue, int.MaxValue), int.MinValue, int.MaxValue - 1);
        Assert.All(Enumerable.Range(0, 2000), _ => Assert.InRange(Rand.Range(-1f, 2f), -1f, 2f));
        Rand.State = state;
        Assert.Equal(ints, Enumerable.Range(0, 2000).Select(_ => Rand.Range(-2, 3)));
        // The same in every run of the program, since saves and levels rely on it.
        Rand.Seed(7);
        // Fixed numbers catch a changed generator, which the replay above cannot, as it compares
        // the generator with itself.
        Assert.Equal([87, 4, 46, 3], Enumerable.Range(0, 4).Select(_ => Rand.Range(0, 100)));
    }

    [Fact]
    public void Nothing_that_is_zero_gives_a_number_that_is_none()
    {
        var velocity = 3f;
        Assert.Equal(Vector3.Zero, Maths.Normalize(Vector3.Zero));
        Assert.Equal(Quaternion.Identity, Rotations.Look(Vector3.Zero));
        Assert.Equal(Quaternion.Identity, Rotations.Between(Vector3.Zero, Vector3.UnitX));
        Assert.Equal(0, Maths.Angle(Vector3.Zero, Vector3.UnitX));
        // No time passes, so value and velocity both stay. Tuples are evaluated from left to
        // right, so velocity is read after Damp had it by reference.
        Assert.Equal((2f, 3f), (Maths.Damp(2, 9, ref velocity, 0.3f, 0), velocity));
        // When the bounds are crossed, the one given as the minimum wins.
        Assert.Equal((4f, 4f), (Maths.Toward(4, 9, 0), Maths.Clamp(3, 4, 2)));
        Assert.Equal(0, Rotations.Angle(Rotations.Yaw(10), Rotations.Yaw(10.01f)));
        Assert.Equal(0, Maths.InverseLerp(2, 2, 5));
        Assert.Equal(Vector3.UnitX, new Ray(Vector3.Zero, new Vector3(5, 0, 0)).Direction);
    }

    [Fact]
    public void Values_follow_their_targets()
    {
        var (at, velocity) = (0f, 0f);
        for (var i = 0; i < 120; i++)
        {
            var next = Maths.Damp(at, 10, ref velocity, 0.3f, 1 / 60f);
            // Starting the range at the last value demands that no step goes back or overshoots
            // 10.
            Assert.InRange(next, at, 10);
            at = next;
        }
        Assert.Equal(10, at, 0.05f);
        Near(new(3, 0, 0), Maths.Toward(Vector3.Zero, new(9, 0, 0), 3));
        Assert.Equal(30, Rotations.Angle(Quaternion.Identity, Rotations.Toward(Quaternion.Identity, Rotations.Yaw(90), 30)), 0.1f);
        // The sign agrees with yaw, where +90 takes Z to X, so X to Z is -90. DeltaAngle goes the
        // short way across 360.
        Assert.Equal((-90f, 20f, -20f), (Maths.SignedAngle(Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY), Maths.DeltaAngle(350, 10), Maths.DeltaAngle(10, 350)));
        Assert.Equal((5f, null), (Maths.HitPlane(new(0, 5, 0), -Vector3.UnitY, Vector3.UnitY, default), Maths.HitPlane(new(0, 5, 0), Vector3.UnitY, Vector3.UnitY, default)));
    }

    static void Near(Vector3 expected, Vector3 found) => Assert.True((expected - found).Length() < 1e-3f, $"{found} is not {expected}");
}
