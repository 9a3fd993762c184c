/*
 * Checks components that react to characters inside a trigger volume: damage, sound, roofs that
 * vanish, dust and anomalies, and also objects shown by level. Zone builds a volume at the origin
 * with the component under test, and Body gives a character the collider and body that make it
 * noticeable there. Tests move characters between the origin and Away and call Run after a move,
 * because entering and leaving is noticed while frames run.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

public sealed class ZoneTests : IDisposable
{
    static readonly Vector3 Away = new(50, 0, 50);

    readonly TestWorld world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_damage_zone_hits_whoever_is_inside_whenever_enough_has_built_up()
    {
        var (zone, victim) = (Zone<DamageZone>(), Body(world.Player));
        zone._valuePerSec = 2;
        Run(2);
        var health = victim.Character.HP;
        // 50 units of time bring one hit of 2. The next 49 are too few for another, and the 49
        // after them pass with the victim outside, so 98 more units cost nothing.
        Game.World.worldTime.ScrollTime(50 * WorldTime.TimeInMs);
        Assert.Equal(health - 2, victim.Character.HP);
        Game.World.worldTime.ScrollTime(49 * WorldTime.TimeInMs);
        victim.SceneObject.Position = Away;
        Run(2);
        Game.World.worldTime.ScrollTime(49 * WorldTime.TimeInMs);
        Assert.Equal(health - 2, victim.Character.HP);
    }

    [Fact]
    public void Walls_keep_the_weather_out_for_the_player()
    {
        Sound.Mixer = new AudioMixer();
        var (player, stranger) = (Body(world.Player), Body(TestWorld.Character("Stranger")));
        var room = Zone<MixerParamCharacterOverlap>();
        (player.SceneObject.Position, stranger.SceneObject.Position) = (Away, default);
        Run(2);
        Assert.Equal(0, Sound.Mixer.Get("InDoor"));
        player.SceneObject.Position = default;
        Run(2);
        Assert.Equal(10, Sound.Mixer.Get("InDoor"));
        // Switching the room off resets the value at once; no frame runs before the check.
        room.SceneObject.SetActive(false);
        Assert.Equal(0, Sound.Mixer.Get("InDoor"));
    }

    [Theory]
    [InlineData("MainMenu", "MainMenu", false)]
    [InlineData("MainMenu", "Camp", true)]
    [InlineData("Game", "MainMenu", true)]
    [InlineData("Game", "Camp", false)]
    public void Some_things_are_only_for_the_menu_and_some_for_play(string hidesIn, string level, bool shown)
    {
        // Set before the template is instantiated, as the objects are checked straight afterwards
        // without a frame. The state "Game" covers a level such as Camp, which is not the menu.
        Game.World.mLevelName = level;
        var made = world.Test.Template($$"""{ "name": "Switch", "GameObjectsOnGameStateDisabler": { "disableState": "{{hidesIn}}", "objects": ["#Thing"] }, "children": [ { "name": "Thing" } ] }""").Instantiate();
        Assert.Equal(shown, made.Find("Thing")!.Active);
    }

    [Fact]
    public void A_shell_vanishes_until_the_last_of_the_party_has_left()
    {
        var (mate, stranger) = (Body(TestWorld.Character("Mate")), Body(TestWorld.Character("Stranger")));
        mate.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        Body(world.Player);
        var room = Zone<AutoOverlap>();
        room._groundType = CreatureProto.SoundsData.GroundType.Wood;
        // The shell is a child of the room and is found through it, while the lamp lies elsewhere
        // and has to be handed over. The null in that list must be tolerated.
        var (shell, hidden) = (new SceneObject("Shell", room.SceneObject).Add<MeshRenderer>(), new SceneObject("Lamp").Add<MeshRenderer>());
        room.SetRenderersInside([hidden, null]);
        foreach (var each in new[] { mate, stranger, world.Player })
            each.SceneObject.Position = Away;
        Run(3);
        // With nobody inside the shell is drawn as usual and the contents are hidden. Open is the
        // reverse: the shell only casts its shadow and the contents show.
        Assert.Equal((ShadowMode.On, false, true), (shell.Shadows, hidden.Enabled, room.OverlapInsideObjects));
        // A stranger is not of the party, so the building stays closed.
        stranger.SceneObject.Position = default;
        Run(2);
        Assert.False(hidden.Enabled);
        (mate.SceneObject.Position, world.Player.SceneObject.Position) = (default, default);
        Run(2);
        Assert.Equal((ShadowMode.Only, true, false), (shell.Shadows, hidden.Enabled, room.OverlapInsideObjects));
        // The mate is still inside, and one member of the party is enough to keep it open.
        world.Player.SceneObject.Position = Away;
        Run(2);
        Assert.True(hidden.Enabled);
        // Who leaves the party in here must not hold the building open.
        mate.Character.Caps.Set(Character.CharacterCaps.None);
        mate.SceneObject.Position = Away;
        Run(2);
        Assert.Equal((ShadowMode.On, false), (shell.Shadows, hidden.Enabled));
    }

    [Fact]
    public void Dust_goes_round_once_a_day_and_a_player_in_it_is_known()
    {
        var wind = Zone<DustWind>();
        wind.path = [.. new[] { 0, 8, 16, 24 }.Select(x => new SceneObject("Corner") { Position = new Vector3(x, 0, 0) })];
        var player = Body(world.Player);
        wind.dustEffect = new EffectProto();
        Game.World.worldTime.SetStartWorldTime(9 * WorldTime.HourInMs);
        Run(1);
        // Four corners make a closed round of four legs, six hours each. 9:00 is one and a half
        // legs, halfway between x 8 and x 16, which is 12.
        Assert.Equal(12, wind.Position.X, 0.01f);
        player.SceneObject.Position = wind.Position;
        Run(3);
        Assert.True(Game.World.notebook.HasNote("__PLAYER_IN_DUST"));
        Assert.True(player.Character.HasEffect(wind.dustEffect));
        // Another cloud elsewhere, and the last to act.
        var second = Zone<DustWind>();
        second.Position = -Away;
        Run(3);
        // Called by hand so that the cloud without the player acts last. It must not wipe the note
        // that the first cloud keeps up.
        second.GameUpdate(0);
        Assert.True(Game.World.notebook.HasNote("__PLAYER_IN_DUST"));
        player.SceneObject.Position = Away;
        Run(3);
        Assert.False(Game.World.notebook.HasNote("__PLAYER_IN_DUST"));
    }

    [Fact]
    public void An_anomaly_takes_one_hit_point_from_the_player_alone_at_each_step_into_it()
    {
        Zone<AnomalyZone>();
        var (stranger, player) = (Body(TestWorld.Character("Stranger")), Body(world.Player));
        var health = (player.Character.HP, stranger.Character.HP);
        // In, out and in again makes two entries and costs 2 points; the further frames spent
        // inside cost nothing.
        foreach (var place in new[] { default, Away, default })
        {
            player.SceneObject.Position = place;
            Run(3);
        }
        Assert.Equal((health.Item1 - 2, health.Item2), (player.Character.HP, stranger.Character.HP));
    }

    [Fact]
    public void A_building_that_appears_around_somebody_of_the_party_is_open()
    {
        // The player is there before the building, so the zone must notice somebody already
        // standing in it and not just those who walk in.
        Body(world.Player);
        Run(2);
        var shell = new SceneObject("Shell", Zone<AutoOverlap>().SceneObject).Add<MeshRenderer>();
        Run(3);
        Assert.Equal(ShadowMode.Only, shell.Shadows);
    }

    [Fact]
    public void Zones_kill()
    {
        var victim = Body(TestWorld.Character("Victim"));
        // So high a rate that a single unit of scrolled time is enough to kill.
        Zone<DamageZone>()._valuePerSec = 500;
        Run(3);
        Game.World.worldTime.ScrollTime(WorldTime.TimeInMs);
        Run(3);
        Assert.True(victim.Character.InDead);
        Zone<AnomalyZone>();
        var player = Body(world.Player);
        player.Character.HP = 1;
        Run(5);
        Assert.True(player.Character.InDead);
    }

    /// <summary>
    /// The box is 6 wide around the origin, so Away at 50 is well outside. The component is added
    /// last and finds its collider in place.
    /// </summary>
    static T Zone<T>() where T : Component, new()
    {
        var place = new SceneObject("Zone");
        var volume = place.Add<BoxCollider>();
        (volume.Size, volume.IsTrigger) = (new Vector3(6), true);
        return place.Add<T>();
    }

    /// <summary>
    /// Kinematic keeps physics from pushing the character about, so it stays where a test puts it.
    /// </summary>
    static CharacterComponent Body(CharacterComponent character)
    {
        character.SceneObject.Add<SphereCollider>();
        character.SceneObject.Add<Body>().Kinematic = true;
        return character;
    }

    void Run(int frames) => world.Test.App.RunFrames(frames);
}
