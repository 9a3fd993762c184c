/*
 * Fells six people, a dog and a wolf with different blows and checks that their bodies come to
 * rest on the ground. Build opens a world, enters the player as killer and calls Fell for each
 * victim. Fell enters the victim, notes it in fallen and starts a Kill routine on it, so all are
 * struck after the same half second. Check runs on until the moment of the picture and then looks
 * at every joint below the hips.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Aim = Zelk.CharacterComponent.Aim;
using DamageType = Zelk.WeaponProto.DamageTypeParam;

namespace Zelk.Gallery;

/// <summary>How people and dogs fall from different blows, and how they lie when all is over.</summary>
public sealed class FallenScene : GalleryScene
{
    readonly List<CharacterComponent> fallen = [];

    /// <summary>They lie still by then.</summary>
    public override int PictureFrames => 60 * 14;

    public override void Build()
    {
        _ = new Yard(new Vector3(12, 14, -1), new Vector3(12, 0, 12), 42);
        Cast.OpenWorld();
        var killer = Cast.Enter("Woman", "Player", new Vector3(13, 0, 5), 0, "Shotgun");
        Fell(killer, "Man", new Vector3(3, 0, 9), Aim.Torso, 20, DamageType.Normal, "HuntingRifle");
        Fell(killer, "Woman", new Vector3(7, 0, 9), Aim.Head, 60, DamageType.Normal, "Machete");
        Fell(killer, "Man", new Vector3(11, 0, 9), Aim.Legs, 40, DamageType.Gauge, "");
        Fell(killer, "Woman", new Vector3(15, 0, 9), Aim.Torso, 30, DamageType.Fire, "Revolver");
        Fell(killer, "Dog", new Vector3(19, 0, 9), Aim.Torso, 30, DamageType.Normal, "");
        Fell(killer, "Man", new Vector3(5, 0, 15), Aim.Torso, 25, DamageType.Explosion, "Carbine");
        Fell(killer, "Wolf", new Vector3(11, 0, 15), Aim.Head, 50, DamageType.Normal, "");
        Fell(killer, "Woman", new Vector3(17, 0, 15), Aim.Hands, 50, DamageType.Normal, "Wrench_Heavy");
    }

    public override void Check()
    {
        // 60 * 14 = 840 frames, the same as for the picture, so what is tested is what the picture
        // shows.
        App.Current.RunFrames(PictureFrames);
        foreach (var body in fallen)
        {
            Assert.True(body.IsDead, $"{body.Name} lives");
            // Joints are looked for below this one bone, so the dog and the wolf need a bone of
            // that name too.
            var limbs = body.SceneObject.FindDeep("mixamorig:Hips")!.GetAllInChildren<Joint>();
            // Without this, a body that never got any joints would pass, as the loop below would
            // have nothing to test.
            Assert.NotEmpty(limbs);
            foreach (var limb in limbs)
            {
                // Physics no longer moves a kinematic body, so this tells that the limb has been
                // brought to rest.
                Assert.True(limb.Get<Body>()!.Kinematic, $"{body.Name}'s {limb.Name} still falls");
                // The ground is at 0: a limb may sink in by 0.15 and lie no higher than 1.2.
                Assert.InRange(limb.Position.Y, -0.15f, 1.2f);
            }
        }
    }

    void Fell(CharacterComponent killer, string body, Vector3 at, Aim aim, int damage, DamageType type, string weapon)
    {
        // Turns people by where they stand: 180 at x = 12, 180 - 81 = 99 at x = 3, and 180 + 63 =
        // 243 at x = 19.
        var who = Cast.Enter(body, "Stray", at, 180 + ((at.X - 12) * 9), weapon);
        fallen.Add(who);
        who.StartRoutine(Kill(who, killer, aim, damage, type));
    }

    static IEnumerator<Wait> Kill(CharacterComponent who, CharacterComponent killer, Aim aim, int damage, DamageType type)
    {
        yield return Wait.Seconds(0.5f);
        // With 1 point of health left, the blow is deadly whatever its aim and kind, and the
        // damage passed in can differ without sparing anyone.
        who.Character.HP = 1;
        who.Damage(damage, killer.Position, killer, aim, false, false, 0, false, 0, type, false, 0, 0, 0);
    }
}
