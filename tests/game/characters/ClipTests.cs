/*
 * Follows what animation clips set off: muzzle flashes, things in the hand, footsteps, thrown
 * weapons, sounds and the end of waiting. Some tests call the relay directly, as a clip event
 * would, and so need no clip to reach its moment; others start a pose or an attack and let time
 * run. Results are read from the scene, from the children of the weapon link and from world.Heard,
 * the growing list of sounds played. Arm has to come before whatever depends on the weapon in
 * hand.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using static Zelk.CharacterComponent;

namespace Zelk.Tests;

/// <summary>What the clips of a figure bring about.</summary>
public sealed class ClipTests : IDisposable
{
    readonly StockWorld world = new();
    readonly CharacterComponent player;
    readonly CharacterComponent victim;
    readonly CharacterAnimEvent relay;

    public ClipTests()
    {
        player = world.Player;
        victim = world.Enter("Man", "Stray", new Vector3(5, 0, 15));
        relay = player.SceneObject.GetInChildren<CharacterAnimEvent>()!;
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The first two flashes follow the mask, the last one follows the hit. Three fired and a miss
    /// give 1 2 2, while none fired and a hit give 0 0 1.
    /// </summary>
    [Theory]
    [InlineData(3, false, "1 2 2")]
    [InlineData(3, true, "1 2 3")]
    [InlineData(0, true, "0 0 1")]
    public void A_burst_shows_the_shots_that_left_the_barrel(int fired, bool hit, string flashes)
    {
        Arm("Carbine");
        (player._attackShotMode, player._animShotCount, player._animShotMask) = (ShotMode.Burst, 0, (1 << fired) - 1);
        player.Character.WeaponProto!.Burst.Shots = 3;
        (player._lastAttackResult.target, player._lastAttackResult.hit) = (victim, hit);
        var seen = new List<int>();
        // No frame runs between the shots, so no flash has time to fade and each count is a
        // running total.
        for (var shot = 0; shot < 3; shot++)
        {
            relay.Shot();
            seen.Add(App.Current.Scene.Roots.Count(x => x.Name == "MuzzleFlash"));
        }
        Assert.Equal(flashes, string.Join(' ', seen));
        Assert.Equal(hit, world.Heard.Any(x => x.StartsWith("Man_Hit", StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData("Idle_Smoke", "Smoke")]
    [InlineData("Sit_Eat", "Bread")]
    public void Who_eats_or_smokes_holds_that_and_the_weapon_again_after_it(string pose, string thing)
    {
        Arm("Carbine");
        var grip = player.SceneObject.GetInChildren<CharacterSkeleton>()!.WeaponLink!;
        player.PlayAnim(pose);
        // Ten seconds, enough for the pose to begin and the thing to be taken out. It hangs beside
        // the grip, under the same parent, while the grip itself is emptied.
        App.Current.RunFrames(600);
        Assert.Equal((1, 0), (Held(), grip.Children.Count));
        player.SetAnimTrigger("StopAnimation");
        App.Current.RunFrames(60);
        Assert.Equal((0, 1), (Held(), grip.Children.Count));

        int Held() => grip.Parent!.Children.Count(x => x.Name == thing);
    }

    [Theory]
    [InlineData(false, "Hammer")]
    [InlineData(true, "Carbine")]
    public void Who_works_holds_a_tool_until_work_is_over_and_who_keeps_watch_the_weapon(bool armed, string held)
    {
        Arm("Carbine");
        var grip = player.SceneObject.GetInChildren<CharacterSkeleton>()!.WeaponLink!;
        // The pastime finds its person by the name of the scene object.
        var work = new SceneObject("Work").Add<Pastime>();
        (work.Who, work.Pose, work.Armed) = (player.SceneObject.Name, "Work_Bench", armed);
        work.Tool = App.Current.Assets.Load<Template>("Models/Tools/Hammer");
        App.Current.RunFrames(120);
        // Single also proves that tool and weapon are not held together.
        Assert.Equal(held, Assert.Single(grip.Children).Name);
        // Moves the working hours to begin two hours from now, so that the present hour falls
        // outside them. The remainder carries them over midnight: at 23 they become 1 to 2.
        var hour = Game.World.worldTime.Hours24;
        (work.From, work.To) = ((hour + 2) % 24, (hour + 3) % 24);
        App.Current.RunFrames(120);
        Assert.Equal("Carbine", Assert.Single(grip.Children).Name);
    }

    [Fact]
    public void A_clip_may_keep_the_body_from_being_pointed_at()
    {
        relay.EnableSelection(0);
        Assert.False(player.Get<Collider>()!.Enabled);
        relay.EnableSelection(1);
        Assert.True(player.Get<Collider>()!.Enabled);
    }

    /// <summary>The barrel flashes once for each cartridge, whether they hit or not.</summary>
    [Theory]
    [InlineData("Carbine", 4, 30)]
    [InlineData("Carbine", 3, 3)]
    [InlineData("Rattler", 7, 60)]
    [InlineData("Shotgun", 2, 2)]
    public void Every_shot_of_a_burst_is_seen(string name, int shots, int loaded)
    {
        Arm(name);
        // A burst fires no more than is loaded: the Carbine shoots 4 from 30, but only 3 when 3
        // are left. The action points are plenty, so they don't stand in the way.
        var weapon = player.Character.Weapon!;
        (weapon.Ammo.Count, weapon.shotMode, player.Character.AP) = (loaded, ShotMode.Burst, 20);
        // Enough to outlive the whole burst.
        victim.Character.HP = 1000;
        player.SceneObject.LookAt(victim.Position);
        Assert.Equal(AttackResult.Done, player.Attack(victim, Aim.Torso));
        // Flashes come and go during the three seconds, so their ids are gathered in a set.
        // Counting those present at one moment would miss some, and adding up the counts would
        // take one flash for several.
        var flashes = new HashSet<int>();
        for (var i = 0; i < 150; i++)
        {
            world.Run(0.02);
            flashes.UnionWith(App.Current.Scene.Roots.Where(x => x.Name == "MuzzleFlash").Select(x => x.Id));
        }
        Assert.Equal((shots, loaded - shots, false), (flashes.Count, weapon.Ammo.Count, player.InWaitAnimation));
    }

    /// <summary>
    /// Steps of a walking clip are silent while running and those of a running clip while walking,
    /// so two clips playing together don't sound twice. Auto sounds here while running. Default
    /// falls back to the ground of the world, and Snow sounds like Dirt.
    /// </summary>
    [Theory]
    [InlineData(AimStepMode.Walk, 2, "Default", "Wood")]
    [InlineData(AimStepMode.Run, 2, "Default", "")]
    [InlineData(AimStepMode.Run, 8, "Metal", "Metal")]
    [InlineData(AimStepMode.Walk, 8, "Metal", "")]
    [InlineData(AimStepMode.Auto, 8, "Snow", "Dirt")]
    public void Steps_sound_like_the_ground(AimStepMode step, float speed, string ground, string expected)
    {
        Game.World.GroundType = CreatureProto.SoundsData.GroundType.Wood;
        player.BeginGroundType(1, Enum.Parse<CreatureProto.SoundsData.GroundType>(ground));
        // The speed only chooses between two orders: 2 sends him 4 units with false, 8 sends him
        // 16 units with true.
        player.MoveTo(player.Position + new Vector3(0, 0, speed > 5 ? 16 : 4), 0, speed > 5);
        world.Run(0.05);
        // Sounds heard so far are skipped below, so that only those of this step count. The ground
        // is the part of a sound's name before the first underscore.
        var before = world.Heard.Count();
        relay.Step(step);
        Assert.Equal(expected, string.Concat(world.Heard.Skip(before).Select(x => x.Split('_')[0])));
    }

    [Fact]
    public void Steps_sound_like_the_place_underfoot_until_it_is_left()
    {
        Game.World.GroundType = CreatureProto.SoundsData.GroundType.Wood;
        var place = new SceneObject("Grating") { Position = player.Position };
        var volume = place.Add<BoxCollider>();
        (volume.Size, volume.IsTrigger) = (new Vector3(4), true);
        place.Add<MapGroundType>()._groundType = CreatureProto.SoundsData.GroundType.Metal;
        Assert.Equal("Metal", HearStep());
        // The place moves away, not the player, and leaving must be noticed all the same.
        place.Position += new Vector3(50, 0, 0);
        Assert.Equal("Wood", HearStep());
    }

    [Fact]
    public void Something_thrown_strikes_when_it_arrives()
    {
        Arm("ThrowingKnife", 3);
        victim.Character.HP = 50;
        // Sets the target by hand and calls the two moments of the throw in order, without going
        // through Attack.
        player.mTarget = victim;
        player.OnAnimPreAttack();
        player.OnAnimAttack();
        Assert.Empty(player.Skeleton!.WeaponLink!.Children);
        world.Run(0.1);
        var knife = App.Current.Scene.Find("ThrowingKnife")!.Get<Projectile>()!;
        // While the knife is in the air, the victim is on another layer and stays the target. Both
        // are undone when it strikes.
        Assert.Equal(("Particles", victim), (Layers.NameOf(victim.SceneObject.Layer), player.mTarget));
        Assert.InRange(knife.Position.Z, 5.5f, 14);
        // The clip is over, but the wait must last until the knife arrives.
        player.AnimReady();
        Assert.True(player.InWaitAnimation);
        world.Run(1);
        Assert.False(player.InWaitAnimation);
        Assert.Equal(("Character", null), (Layers.NameOf(victim.SceneObject.Layer), player.mTarget));
        // The variable still holds its object, so this relies on an == that takes a destroyed
        // projectile for null. Assert.Null would look at the reference and fail.
        Assert.True(knife == null);
        Assert.Equal(2, player.Character.MainItem[0]!.Count);
    }

    [Fact]
    public void What_is_thrown_at_nobody_lands_after_a_second()
    {
        var thrown = new SceneObject("Ball").Add<Projectile>();
        thrown.Spawn(player, null);
        // 0.9 seconds are too few and 1.1 are enough, which puts the landing at about one second.
        world.Run(0.9);
        Assert.False(thrown.SceneObject.IsLeaving);
        world.Run(0.2);
        Assert.True(thrown.SceneObject.IsLeaving);
    }

    [Fact]
    public void What_clips_make_goes_with_the_movement()
    {
        var cup = StockWorld.Load<Template>("Particles/Dust");
        var hand = player.Skeleton!.HipsLink!;
        // A place can be a bare name or a path. Of these three calls, the first and the last put
        // something on the spine, and the wing adds nothing there.
        relay.SpawnPrefab(At("mixamorig:Spine"));
        relay.SpawnPrefab(At("mixamorig:Wing"));
        relay.SpawnParticle(At("mixamorig:Hips/mixamorig:Spine"));
        Assert.Equal(2, Count());
        relay.RemovePrefab(At("mixamorig:Spine"));
        Assert.Equal(1, Count());
        // There must be a wait for AnimReady to end. It also clears away the one thing left, which
        // is gone after the next frame.
        player.WaitAnimation();
        relay.AnimReady();
        world.Run(0.02);
        Assert.Equal((0, false), (Count(), player.InWaitAnimation));

        ClipEvent At(string place) => new() { Object = cup, Text = place };

        int Count() => hand.Find("mixamorig:Spine")!.Children.Count(x => x.Name == cup.Name);
    }

    [Fact]
    public void A_shot_is_waited_for_though_the_shooter_was_lost_in_thought()
    {
        Arm("Revolver");
        player.PlayAnim("Ready_Random0");
        world.Run(0.5);
        // Turning body and goal together leaves no earlier turn under way when the attack begins.
        player.DestinationOrientation = player.SceneObject.Rotation = Rotations.Yaw(180);
        player.Attack(victim, Aim.Torso);
        // Up to 0.6 seconds in steps of 0.01. As long as the shot is still to come, the wait may
        // not lapse, even though the idle pose was playing when the attack began.
        for (var i = 0; i < 60 && player.HasAttackTarget; i++)
        {
            Assert.True(player.InWaitAnimation, $"after {i} frames");
            world.Run(0.01);
        }
        // Without this, a shot that never came would pass, since the loop would just run out.
        Assert.False(player.HasAttackTarget);
    }

    [Fact]
    public void The_body_comes_round_as_the_feet_step()
    {
        // Only the goal is set, so the body has to catch up: partway after 0.7 seconds, there
        // after 2.7.
        player.DestinationOrientation = Rotations.Yaw(135);
        world.Run(0.7);
        Assert.InRange(player.SceneObject.Euler.Y, 30, 110);
        world.Run(2);
        Assert.Equal(135, player.SceneObject.Euler.Y, 0.1f);
    }

    [Fact]
    public void A_sound_that_goes_on_grows_quieter_each_time()
    {
        var sound = StockWorld.Load<AudioClip>("Sounds/Weather/Fire");
        var source = player.GetAudioSource(AudioSourceType.CharacterLoop);
        var volume = source.Volume;
        player.PlaySound(sound, 0.5f, AudioSourceType.CharacterLoop);
        player.PlaySound(sound, 0.5f, AudioSourceType.CharacterLoop);
        // Each call multiplies the volume the source already has, so two halves leave a quarter.
        Assert.Equal((volume / 4, true), (source.Volume, source.IsPlaying));
        player.StopLoopSound();
        world.Run(0.02);
        Assert.False(source.IsPlaying);
        // Shots carry further than voices.
        Assert.True(player.GetAudioSource(AudioSourceType.Weapon).MaxDistance > player.GetAudioSource(AudioSourceType.Character).MaxDistance);
    }

    string HearStep()
    {
        // Lets the world notice a change of ground before the step is taken.
        world.Run(0.1);
        var before = world.Heard.Count();
        relay.Step(AimStepMode.Auto);
        return string.Concat(world.Heard.Skip(before).Select(x => x.Split('_')[0]));
    }

    void Arm(string weapon, int count = 1)
    {
        player.Character.MainItem[0] = StockWorld.Make<Weapon>(weapon);
        player.Character.MainItem[0]!.Count = count;
        // Comes last, so that the hand is brought up to date with the new weapon and its count.
        player.InvalidateWeapon(false, null);
    }
}
