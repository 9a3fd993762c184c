/*
 * Fires seven weapons side by side and counts the flashes and projectiles that can be seen at one
 * time. Build sets up a shooter and a target for each entry of Arms and starts Shoot on the
 * shooter. Check steps through 240 frames, keeps the highest counts and expects all shooters to be
 * idle at the end.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Shots in the moment they are fired, single ones and bursts, and things in the air.</summary>
public sealed class ShotsScene : GalleryScene
{
    static readonly (string Weapon, ShotMode Mode)[] Arms =
    [
        ("Revolver", ShotMode.Single), ("HuntingRifle", ShotMode.Aimed), ("Shotgun", ShotMode.Single), ("Carbine", ShotMode.Burst),
        ("Rattler", ShotMode.Burst), ("Stone", ShotMode.Single), ("ThrowingKnife", ShotMode.Single),
    ];

    readonly List<(CharacterComponent Shooter, CharacterComponent Target)> pairs = [];
    /// <summary>
    /// The most muzzle flashes seen in one frame, not their sum; thrown is kept the same way.
    /// </summary>
    int flashes;
    int thrown;

    public override int PictureFrames => 64;

    public override void Build()
    {
        _ = new Yard(new Vector3(24, 14, -2), new Vector3(11.5f, 1.5f, 8.4f), 42);
        Cast.OpenWorld();
        for (var i = 0; i < Arms.Length; i++)
        {
            // Shooters stand at 17 or 15 by turns, two units apart in depth. The target has the
            // same depth at 7, so the range is 10 or 8.
            var shooter = Cast.Enter(i % 2 == 0 ? "Woman" : "Man", "Stray", new Vector3(17 - (i % 2 * 2), 0, 3 + (i * 2)), -90, Arms[i].Weapon);
            var target = Cast.Enter("Man", "Stray", shooter.Position with { X = 7 }, 90);
            pairs.Add((shooter, target));
            shooter.StartRoutine(Shoot(shooter, target, Arms[i].Mode));
        }
    }

    public override void Check()
    {
        for (var i = 0; i < 240; i++)
        {
            // One frame at a time, or a short flash could come and go between two counts.
            App.Current.RunFrames(1);
            flashes = Math.Max(flashes, App.Current.Scene.Roots.Count(x => x.Name == "MuzzleFlash"));
            thrown = Math.Max(thrown, App.Current.Scene.Roots.Count(x => x.Get<Projectile>() != null));
        }
        Assert.InRange(flashes, 4, 30);
        // The stone and the knife must be in the air together.
        Assert.Equal(2, thrown);
        foreach (var (shooter, _) in pairs)
            Assert.True(shooter.InIdleState && !shooter.HasAttackTarget, $"{shooter.Character.WeaponProto!.Name} is still at it");
    }

    static IEnumerator<Wait> Shoot(CharacterComponent shooter, CharacterComponent target, ShotMode mode)
    {
        // The same pause for all makes them shoot at about the same moment, which the counts
        // depend on.
        yield return Wait.Seconds(0.5f);
        shooter.Character.shotMode = mode;
        shooter.Attack(target, CharacterComponent.Aim.Torso);
    }
}
