/*
 * Checks what becomes of a body that is struck down: the push it gets, how far it flies, how it
 * comes to rest, and how its pose and its ragdoll setup are written and read. The tests of falling
 * prepare a character, deal the damage, let time pass with world.Run and then read the skeleton.
 * Save and Load carry a level through text. Load destroys everybody but the player first, so a
 * character fetched before it must not be used afterwards.
 */
using System.Numerics;
using System.Text;
using Xunit;
using Zelk.Engine;
using static Zelk.CharacterComponent;
using static Zelk.WeaponProto;

namespace Zelk.Tests;

public sealed class FallTests : IDisposable
{
    readonly StockWorld world = new();
    readonly CharacterComponent victim;

    public FallTests() => victim = world.Enter("Man", "Stray", new Vector3(11, 0, 11), "Carbine");

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData(DamageTypeParam.Explosion, Aim.Torso, 30, 300, 300, "")]
    [InlineData(DamageTypeParam.Normal, Aim.Head, 80, 100, 0, "mixamorig:Head")]
    [InlineData(DamageTypeParam.Gauge, Aim.None, 10, 40, 0, "")]
    [InlineData(DamageTypeParam.Laser, Aim.Eyes, 30, 1, 0, "mixamorig:Head")]
    public void A_body_is_thrown_away_from_the_blow(DamageTypeParam type, Aim aim, int damage, float away, float up, string other)
    {
        // The blow comes from 4 units behind the victim along Z, so the push must point towards
        // +Z. No world.Run follows, so the velocities are read as the ragdoll set them, before
        // gravity or contacts can change them.
        var ragdoll = new CharacterRagdoll(victim);
        ragdoll.Apply(aim, type, damage, victim.Position - new Vector3(0, 0, 4));
        ragdoll.Start();
        ragdoll.Simulate();
        var bodies = victim.Skeleton!.HipsLink!.GetAllInChildren<Body>().Where(x => x.Velocity != default).ToArray();
        // The hips are pushed in all four cases, and aiming at the head or the eyes adds the head.
        // An empty name splits into nothing, which leaves the hips alone.
        Assert.Equal(["mixamorig:Hips", .. other.Split(' ', StringSplitOptions.RemoveEmptyEntries)], bodies.Select(x => x.Name));
        // Velocity times mass is compared, so a heavy and a light body must have got the same
        // push. An explosion of 30 gives 300 up and 300 away, while a shot of 80 at the head gives
        // 100 away and nothing up.
        foreach (var body in bodies)
            Assert.True(Vector3.Distance(new Vector3(0, up, away), body.Velocity * body.Mass) < 0.01f, $"{body.Velocity * body.Mass}");
        Assert.False(victim.Animation!.Enabled || victim.Get<CapsuleCollider>()!.Enabled);
    }

    /// <summary>Whoever flies out of sight can't be searched.</summary>
    [Fact]
    public void A_blast_throws_nobody_far()
    {
        // Vector3 is a value type, so this keeps the place of the hips from before the blast.
        var from = victim.Skeleton!.HipsLink!.Position;
        victim.Character.HP = 1;
        Game.World.ExplosionDamage(Pathfinder.Instance!.FindNode(victim.Position - new Vector3(0, 0, 2)), null, 4, 60, 60, false, 0, DamageTypeParam.Explosion);
        world.Run(12);
        // The lower bound shows that the body was thrown at all, the upper one that it stayed
        // near.
        Assert.InRange(Vector3.Distance(from, victim.Skeleton.HipsLink.Position), 2, 8);
    }

    [Fact]
    public void Whoever_is_killed_comes_to_rest_and_is_saved_as_it_lies()
    {
        victim.Character.HP = 1;
        victim.Damage(9, world.Player.Position, world.Player, Aim.Torso, false, false, 0, false, 0, DamageTypeParam.Normal, false, 0, 0, 0);
        world.Run(2);
        // Taken while the body is still falling; the end of the test loads it again.
        var onTheWay = Save();
        Assert.Equal(victim, EntityComponentUtils.GetEntityFromObject(victim.Skeleton!.HeadLink));
        world.Run(12);
        // A body at rest has been handed back from physics: all its parts are kinematic.
        Assert.All(victim.SceneObject.GetAllInChildren<Body>(), x => Assert.True(x.Kinematic));
        Assert.Equal("Ragdoll", Layers.NameOf(victim.Skeleton.HeadLink!.Layer));

        // The pose has to be read before Load, which destroys the victim's object.
        var pose = PoseOf(victim);
        var again = Load(Save());
        Assert.False(again.Animation!.Enabled);
        Assert.Equal(pose, PoseOf(again));
        // The capsule must enclose the hips where the body lies, not where it stood when it was
        // hit.
        Assert.True(again.Get<CapsuleCollider>()!.Bounds.Contains(again.Skeleton!.HipsLink!.Position));
        // Saved on the way down, it goes on falling and ends on the ground.
        again = Load(onTheWay);
        // With the 0.05 that Load runs, this is early enough for some part still to be moving.
        world.Run(1);
        Assert.Contains(again.SceneObject.GetAllInChildren<Body>(), x => !x.Kinematic);
        world.Run(13);
        Assert.InRange(again.Skeleton!.HeadLink!.Position.Y, -0.1f, 0.6f);
        Assert.Empty(world.Errors);
    }

    [Theory]
    [InlineData("Man")]
    [InlineData("Wolf")]
    public void Whoever_is_killed_lying_stunned_does_not_get_up_for_it(string body)
    {
        var other = world.Enter(body, "Stray", new Vector3(15, 0, 11));
        other.Character.StunLeft = 200;
        other.PlayAnim("Stun_Idle");
        world.Run(0.5);
        other.Damage(999, world.Player.Position, world.Player, Aim.Torso, false, false, 0, false, 0, DamageTypeParam.Normal, false, 0, 0, 0);
        // The height is checked after each tenth and not once at the end, because a body that rose
        // and fell again would also end low.
        for (var i = 0; i < 10; i++)
        {
            world.Run(0.1);
            Assert.InRange(other.Skeleton!.HipsLink!.Position.Y, -0.2f, 0.9f);
        }
        Assert.False(other.Animation!.Enabled);
    }

    [Fact]
    public void A_pose_finds_its_bones_by_name_and_order()
    {
        var root = new SceneObject("Hips") { LocalPosition = new Vector3(0.1f, 2, 3) };
        // Two bones share the name Arm, so the name alone can't tell them apart; their order under
        // the parent has to.
        var (arm, twin, gone) = (new SceneObject("Arm", root), new SceneObject("Arm", root), new SceneObject("Tail", root));
        (arm.LocalPosition, twin.LocalRotation) = (Vector3.UnitX, Rotations.Yaw(33));
        new SceneObject("Hidden", root).Active = false;
        var text = RagdollLoader.SaveBoneStateV2(root);
        var bytes = Convert.FromBase64String(text);
        // Thirteen bytes: the length 3 and "RDL", the number 5 in four bytes with the lowest
        // first, then the length 4 and "Hips". The 5 matches the root and its four children, the
        // inactive one among them.
        Assert.Equal("\u0003RDL\u0005\0\0\0\u0004Hips", Encoding.ASCII.GetString(bytes[..13]));
        // The saved text still holds a record for this bone, and loading must succeed without it.
        gone.DestroyNow();
        (root.LocalPosition, arm.LocalPosition, twin.LocalRotation) = (default, default, Quaternion.Identity);
        // One text has a wrong letter in its mark, the other breaks off after 60 bytes. Both must
        // be refused.
        foreach (var damaged in (byte[][])[[3, (byte)'R', (byte)'D', (byte)'X', .. bytes[4..]], bytes[..60]])
            Assert.False(RagdollLoader.LoadBoneStateV2(root, Convert.ToBase64String(damaged)));
        // The root is still at zero, so a refused text has not moved it, and the two refusals have
        // left two errors.
        Assert.Equal((default, 2), (root.LocalPosition, world.Errors.Count));
        Assert.True(RagdollLoader.LoadBoneStateV2(root, text));
        Assert.Equal((new Vector3(0.1f, 2, 3), Vector3.UnitX, Rotations.Yaw(33)), (root.LocalPosition, arm.LocalPosition, twin.LocalRotation));
    }

    [Fact]
    public void A_setup_says_what_is_wrong_with_it()
    {
        var hips = new SceneObject("Hips");
        foreach (var name in (string[])["Arm", "Leg", "Tail", "Ear"])
            _ = new SceneObject(name, hips);
        // In a raw string with two dollar signs, single braces are plain JSON and double braces
        // insert a value.
        var setup = $$"""
            { "ragdollJoints": [ { "boneName": "Hips", "colliderType": "BoxCollider", "size": { "x": 1, "y": 1, "z": 1 }, "rigidbodySettings": { "mass": 4 } },
            {{Bone("Arm", "CapsuleCollider", "Hips")}}, {{Bone("Leg", "SphereCollider", "Knee")}}, {{Bone("Tail", "MeshCollider", "Hips")}} ] }
            """;
        RagdollLoader.Load(setup, hips.Find("Ear")!, null, editor: false, loadBonePose: false);
        RagdollLoader.Load(setup, hips, null, editor: true, loadBonePose: true);
        // Leg stands before Tail in the setup, yet the complaint about Tail's collider comes
        // before the one about Leg's connection. Connections are thus reported after the
        // colliders.
        Assert.Equal(
            ["Ragdoll Loader: target needs to be the root bone!", "Ragdoll Loader: collider type is not supported (Tail)", "Ragdoll Loader: connected joint not found (Knee with Leg)"],
            world.Errors);
        // A fault doesn't cost the bone its joint: Leg has one that is connected to nothing, and
        // Tail has one in spite of its collider.
        Assert.Equal(["Arm:Hips", "Leg:", "Tail:Hips"], hips.GetAllInChildren<Joint>().Select(x => $"{x.Name}:{(x.ConnectedBody == null ? "" : x.ConnectedBody.Name)}"));
        Assert.All(hips.GetAllInChildren<Body>(), x => Assert.True(x.Kinematic));

        static string Bone(string name, string collider, string to) =>
            $$"""{ "boneName": "{{name}}", "colliderType": "{{collider}}", "characterJointSettings": { "connectedBody": "{{to}}" } }""";
    }

    static string Save() => Game.SerializeItems(EntityComponent.SaveMask.Level).ToString()!;

    /// <summary>The only one in the level beside the player.</summary>
    CharacterComponent Load(string level)
    {
        // The others must go before the level is loaded, or Assert.Single would find more than the
        // loaded character.
        foreach (var other in Others())
            other.SceneObject.DestroyNow();
        Game.World.LoadItems("", level);
        world.Run(0.05);
        return Assert.Single(Others());
    }

    /// <summary>
    /// The result is copied into a list, so Load can destroy objects while it goes through them.
    /// </summary>
    List<CharacterComponent> Others() => [.. App.Current.Scene.FindAll<CharacterComponent>().Where(x => x != world.Player)];

    /// <summary>
    /// Local values are compared as text, so two poses are equal when the four bones print the
    /// same.
    /// </summary>
    static string PoseOf(CharacterComponent who) =>
        string.Join("; ", new[] { who.Skeleton!.HipsLink!, who.Skeleton.HeadLink!, who.Skeleton.LeftHandLink!, who.Skeleton.RightLegLink! }.Select(x => $"{x.LocalPosition} {x.LocalRotation}"));
}
