/*
 * Moves the camera by walks, keys, mouse, stick, battles and cut scenes, and compares where it
 * ends up. Two places have to be kept apart: camera.Position is the pivot that is looked at, while
 * eye is the object that carries the camera at a distance from it. The constructor puts the player
 * on a level, builds the rig and runs two frames, so a test starts with the view resting on the
 * player at 21, 21. Movements take time, hence the many frames before a check; 60 of them make a
 * second.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

public sealed class CameraTests : IDisposable
{
    readonly TestWorld world = new();
    readonly CameraControl camera;
    readonly SceneObject eye;

    public CameraTests()
    {
        TestWorld.Level(40, walkable: true);
        world.Player.Position = new Vector3(21, 0, 21);
        world.Player.Cell();
        var rig = new SceneObject("Camera") { Tag = Camera.MainTag };
        rig.Add<Camera>();
        camera = rig.Add<CameraControl>();
        (camera.m_CameraPivot, camera._distance, eye) = (new SceneObject("Pivot"), 20, rig);
        // The pivot and the distance of 20 are in place before these first frames, in which the
        // control begins to work with them.
        Run(2);
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void Jumps_to_the_player_and_looks_down_on_it()
    {
        Assert.Equal(new Vector3(21, 1.5f, 21), camera.Position);
        Assert.Equal(20, camera.LookDirection.Length(), 0.01f);
        Assert.Equal(60, Rotations.ToEuler(eye.Rotation).X, 0.1f);
        Assert.Equal((camera, camera), (CameraControl.Instance, Game.World.cameraControl));
    }

    [Fact]
    public void Follows_a_walk_without_jerks_and_lets_the_player_look_elsewhere()
    {
        var steps = new List<float>();
        world.Player.MoveTo(new Vector3(31, 0, 21), 0, true);
        for (var i = 0; i < 700; i++)
        {
            var before = eye.Position;
            Run(1);
            steps.Add(Vector3.Distance(before, eye.Position));
        }
        Assert.Equal(31, camera.Position.X, 0.15f);
        Assert.Equal(0, steps[^1], 0.0001f);
        // From one frame to the next its speed changes by less than a metre a second.
        Assert.All(steps.Zip(steps.Skip(1)), x => Assert.InRange(MathF.Abs(x.First - x.Second), 0, 1 / 60f));

        Play().Press(KeyCode.D).Wait(60).Release(KeyCode.D).Run();
        var away = camera.Position.X;
        Run(100);
        // The place is exactly the same after 100 frames: once moved by a key, the view is not
        // drawn back until the player walks again.
        Assert.Equal((true, away), (away > 40, camera.Position.X));
        world.Player.MoveTo(new Vector3(25, 0, 21), 0, true);
        Run(400);
        Assert.Equal(25, camera.Position.X, 0.15f);
    }

    [Fact]
    public void A_key_frees_it_from_the_player_and_brings_it_back()
    {
        Play().Tap(KeyCode.L).Wait(2).Run();
        world.Player.MoveTo(new Vector3(27, 0, 21), 0, true);
        Run(600);
        Assert.Equal(21, camera.Position.X, 0.15f);
        // The player has been standing at 27, and this tap brings the view there within a few
        // frames, not in a long glide.
        Play().Tap(KeyCode.L).Wait(2).Run();
        Assert.Equal(27, camera.Position.X, 0.15f);
        world.Player.MoveTo(new Vector3(21, 0, 21), 0, true);
        Run(600);
        Assert.Equal(21, camera.Position.X, 0.15f);
    }

    [Fact]
    public void Follows_each_turn_of_a_battle_and_the_player_again_after_it()
    {
        var stray = TestWorld.Character("Stray");
        stray.Position = new Vector3(41, 0, 21);
        // Only the flag is set and no fighters are queued, so SetSnap alone says whom to follow
        // until EndBattle hands the view back.
        Game.World.battle.InBattle = true;
        camera.SetSnap(stray);
        Run(200);
        Assert.Equal(41, camera.Position.X, 0.15f);
        Game.World.battle.EndBattle();
        Run(200);
        Assert.Equal(21, camera.Position.X, 0.15f);
        world.Player.MoveTo(new Vector3(29, 0, 21), 0, true);
        Run(700);
        Assert.Equal(29, camera.Position.X, 0.15f);
    }

    [Fact]
    public void Turns_tilts_and_zooms_by_mouse_within_limits()
    {
        Play().MoveTo(new Vector2(600, 300)).Press(KeyCode.MouseRight).MoveTo(new Vector2(650, 300)).Release(KeyCode.MouseRight).Wait(60).Run();
        // A drag of 50 pixels turns the view by 50 / 15 * 8, about 26.7 degrees.
        Assert.Equal(50 / 15f * 8, camera.Rotation, 0.1f);
        Play().MoveTo(new Vector2(650, 300)).Press(KeyCode.MouseRight).MoveTo(new Vector2(650, 700), 1).Release(KeyCode.MouseRight).Wait(90).Run();
        // The tilt began at 60 degrees, and a drag of 400 pixels takes it no further than 45, its
        // lower limit.
        Assert.Equal(45, Rotations.ToEuler(eye.Rotation).X, 0.1f);
        Play().Turn(-100).Wait(400).Run();
        // The wheel is turned far beyond what is needed, here and the other way below, so 30 and
        // 15 are the limits themselves.
        Assert.Equal((30, 30), (camera.Distance, MathF.Round(camera.GetDistance(), 1)));
        Play().Turn(100).Wait(400).Run();
        Assert.Equal(15, camera.GetDistance(), 0.1f);
    }

    [Fact]
    public void Keys_cannot_carry_the_view_out_of_the_level()
    {
        Play().Press(KeyCode.LeftShift).Press(KeyCode.S).Press(KeyCode.A).Wait(200).Run();
        Assert.Equal(new Vector2(0, 0), new Vector2(camera.Position.X, camera.Position.Z));
    }

    [Fact]
    public void A_drag_over_the_ground_pulls_it_along_and_ends_what_the_touch_began()
    {
        Play().Drag(new Vector2(600, 300), new Vector2(700, 300)).Wait(60).Run();
        // Dragged to the right, the ground goes right and the view left, so X falls from 21.
        Assert.InRange(camera.Position.X, 5, 20.5f);
        Assert.True(camera._trackingDelay);
    }

    [Fact]
    public void Cut_scenes_move_it_alone()
    {
        camera.cinematicMode = true;
        var mark = new SceneObject("Mark") { Position = new Vector3(5, 6, 7), Rotation = Rotations.Yaw(90) };
        camera.CinematicMoveTo(mark, 0.5f);
        Run(15);
        // Half a second is 30 frames: after 15 the camera is still on its way, after 35 it is
        // exactly there.
        Assert.InRange(Vector3.Distance(eye.Position, mark.Position), 1, 20);
        Run(20);
        Assert.Equal((mark.Position, 0f), (eye.Position, Rotations.Angle(mark.Rotation, eye.Rotation)));

        // So that the pivot would lie on the mark.
        var before = eye.Position;
        camera.CinematicLookAt(mark, 0);
        Run(1);
        Assert.Equal(before + mark.Position - camera.Position, eye.Position);

        // What is over doesn't come back with the next one.
        camera.cinematicMode = false;
        Run(1);
        camera.cinematicMode = true;
        before = eye.Position;
        Run(2);
        Assert.Equal(before, eye.Position);
    }

    [Fact]
    public void A_shake_bobs_and_leaves_it_where_it_was()
    {
        camera.cinematicMode = true;
        var rest = eye.Position;
        // The first number is the height: at frame 30 the eye is 0.5 above or below its rest.
        // After 185 frames, a little over 3 seconds, the shake is over. Cinematic mode keeps the
        // camera from following anybody meanwhile, so the shake is measured alone.
        camera.Shake(0.5f, 1, 3);
        Run(30);
        Assert.True(camera.HasShake);
        Assert.Equal(0.5f, MathF.Abs(eye.Position.Y - rest.Y), 0.01f);
        Run(155);
        Assert.Equal((false, 0f), (camera.HasShake, MathF.Round(Vector3.Distance(rest, eye.Position), 4)));
    }

    [Fact]
    public void A_turn_takes_no_memory_while_its_reach_is_shown()
    {
        var stray = TestWorld.Character("Stray");
        Run(2);
        Game.World.battle.ToBattle(world.Player, false);
        Game.World.battle.ToBattle(stray, false);
        world.Player.Character.AP = 6;
        Run(5);
        var (reach, grid) = (Game.World.HUD.MovesCells, Pathfinder.Instance!);
        // Built once before the measurement, so that memory taken only the first time is not
        // counted.
        Assert.True(reach.BuildMesh(grid).Triangles.Length > 100);
        Assert.Equal(0, Garbage.Of(() =>
        {
            Run(20);
            reach.BuildMesh(grid);
        }));
    }

    [Theory]
    [InlineData("Camp", "CAMERA_LOCATION_DIST")]
    [InlineData("WorldMap_2", "CAMERA_WORLDMAP_DIST")]
    public void Each_kind_of_place_keeps_its_distance(string level, string key)
    {
        GlobalEvents.PerformEvent(new PrepareNextLevel(level, ""));
        Assert.False(Preferences.Has(key));
        GlobalEvents.PerformEvent(new LevelLoaded(level, ""));
        camera.Distance = 17;
        // The distance is stored on leaving, under the key of the place that is left and not of
        // Elsewhere. Loading that place again then overrides the 25 set in between.
        GlobalEvents.PerformEvent(new PrepareNextLevel("Elsewhere", ""));
        Assert.Equal(17, Preferences.GetFloat(key));
        camera.Distance = 25;
        GlobalEvents.PerformEvent(new LevelLoaded(level, ""));
        Assert.Equal(17, camera.Distance);
    }

    [Fact]
    public void Without_perspective_it_turns_by_quarters()
    {
        camera.isometric = true;
        Play().Tap(KeyCode.E).Wait(90).Run();
        Assert.Equal((true, 90f, 45f), (eye.Get<Camera>()!.Orthographic, camera.Rotation, MathF.Round(Rotations.ToEuler(eye.Rotation).X, 1)));
        // At rest it stands still, however long a frame takes.
        foreach (var seconds in new[] { 0.016, 0.05, 0.016, 0.1 })
        {
            for (var i = 0; i < 20; i++)
                world.Test.App.RunFrame(seconds);
            // Short and long frames take turns, so easing that depended on the length of a frame
            // would show here as a swing of the angle.
            Assert.Equal(107.7f, Rotations.ToEuler(eye.Rotation).Y, 0.1f);
        }
    }

    /// <summary>
    /// An angle of -10 becomes 350 and is then held at 89, not at 45; 400 becomes 40, which lies
    /// within its limits.
    /// </summary>
    [Theory]
    [InlineData(-10, 45, 89, 89)]
    [InlineData(400, 30, 89, 40)]
    [InlineData(60, 45, 89, 60)]
    public void Angles_are_wrapped_before_they_are_held(float angle, float min, float max, float expected) =>
        Assert.Equal(expected, CameraControl.ClampAngle(angle, min, max));

    [Theory]
    [InlineData(30)]
    [InlineData(120)]
    public void A_stick_turns_the_view_at_the_same_pace_on_every_screen(int framesPerSecond)
    {
        world.Test.Write("UI/Console/Proto/XBOX.asset", """
            {
              "type": "GamepadLayout", "helpBinds": [{ "type": "Help" }], "axisName": ["LeftStickX", "LeftStickY", "RightStickX", "RightStickY", "PadX", "PadY", "LeftTrigger", "RightTrigger"],
              "axisRangeIn": [[-1, 1], [-1, 1], [-1, 1], [-1, 1], [-1, 1], [-1, 1], [0, 1], [0, 1]],
              "axisRangeOut": [[-1, 1], [-1, 1], [-0.3, 0.3], [-0.3, 0.3], [-1, 1], [-1, 1], [0, -1], [0, 1]]
            }
            """);
        InputManager.SetInputType(InputType.Xbox);
        Play().Push(InputAxis.RightStickX, 1).Run();
        var start = camera.Rotation;
        for (var i = 0; i < framesPerSecond; i++)
            world.Test.App.RunFrame(1.0 / framesPerSecond);
        // Set back before the check, because the type is static and a failed assertion would leave
        // the gamepad on for other tests.
        InputManager.SetInputType(InputType.KeyMouse);
        // A full push is mapped to 0.3 and turns the view by 144 degrees in a second: 4.8 a frame
        // at 30 frames, 1.2 at 120.
        Assert.Equal(start + 144, camera.Rotation, 0.5f);
    }

    InputScript Play() => world.Test.App.Get<InputSource>().Play();

    void Run(int frames) => world.Test.App.RunFrames(frames);
}
