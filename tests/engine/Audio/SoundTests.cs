/*
 * Checks what is heard, by reading the gain and pan of the voices in SoundService instead of
 * listening to any output. Tests build sources and listeners in an app on a headless host, run
 * frames of a sixtieth of a second, and compare the numbers. A voice's gain joins the source's
 * volume, its distance to a listener, the mixer group and the whole volume, and is brought up to
 * date as frames run. Sound.Mixer, Sound.Volume and Time.Scale are static, so a test that sets
 * them changes them for the whole app.
 */
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class SoundTests : IDisposable
{
    /// <summary>
    /// Clips and mixer come from the project's own content, so the lengths and group names below
    /// depend on those files.
    /// </summary>
    readonly App app = new(new HeadlessHost(), ProjectFolder.Content);

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_sound_plays_for_the_length_of_its_clip_by_the_frame_clock()
    {
        var source = new SceneObject("S").Add<AudioSource>();
        source.Clip = app.Assets.Load<AudioClip>("Sounds/Weapons/Pistol_Shot");
        Assert.InRange(source.Clip!.Length, 1.5f, 1.9f);
        source.Play();
        Assert.True(source.IsPlaying);
        // Sounds don't follow the scaled time: with the scale at 0 the clip still runs out. A clip
        // of 1.5 s would be playing after 90 - 2 = 88 frames and over after 92.
        Time.Scale = 0;
        app.RunFrames((int)(source.Clip.Length * 60) - 2);
        Assert.True(source.IsPlaying);
        app.RunFrames(4);
        Assert.False(source.IsPlaying);
        // A time set while the source is silent is where the next Play begins. Set during play it
        // jumps there, and Play on a playing source starts again from 0.
        source.PlayTime = 1;
        source.Play();
        Assert.Equal(1, source.PlayTime, 3);
        source.PlayTime = 0.5f;
        Assert.Equal(0.5f, source.PlayTime, 3);
        source.Play();
        Assert.Equal(0, source.PlayTime);
    }

    [Fact]
    public void A_sound_over_others_counts_as_playing_and_stops_with_its_source()
    {
        var shot = app.Assets.Load<AudioClip>("Sounds/Weapons/Pistol_Shot")!;
        var source = new SceneObject("S").Add<AudioSource>();
        source.PlayOnce(shot, 0.5f);
        source.PlayOnce(shot);
        Assert.True(source.IsPlaying);
        app.RunFrames(2);
        // Each PlayOnce gets a voice of its own with its own gain, 1 if none is given.
        Assert.Equal([0.5f, 1], app.Get<SoundService>().Voices.Select(x => x.Gain));
        Assert.True(app.RunUntil(() => !source.IsPlaying, shot.Length + 0.1));

        source.PlayOnce(shot);
        source.Stop();
        Assert.False(source.IsPlaying);
        app.RunFrames(1);
        // IsPlaying turns false at once, but the voices are looked at only after a frame.
        Assert.Empty(app.Get<SoundService>().Voices);
    }

    [Fact]
    public void Settings_that_arrive_late_reach_a_sound_on_its_way()
    {
        var template = new SceneObject("Settings").Add<AudioSource>();
        (template.Loop, template.Volume, template.SpatialBlend) = (true, 0.4f, 1);
        var source = new SceneObject("S").Add<AudioSource>();
        source.Clip = app.Assets.Load<AudioClip>("Sounds/Weapons/Pistol_Shot");
        source.Play();
        app.RunFrames(10);
        source.CopySettings(template);
        // Together 310 frames, over 5 s, far longer than the clip. It can only be playing still
        // because Loop reached the voice already under way.
        app.RunFrames(300);

        Assert.True(source.IsPlaying);
        // Nobody in the world has ears.
        Assert.Equal(0, Assert.Single(app.Get<SoundService>().Voices).Gain);
        // The listener stands where the source stands, so distance takes nothing away and the
        // copied volume of 0.4 remains.
        new SceneObject("Ears").Add<AudioListener>();
        app.RunFrames(1);
        Assert.Equal(0.4f, app.Get<SoundService>().Voices[0].Gain, 3);
        source.Enabled = false;
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void The_games_mixer_keeps_volumes_apart_and_changes_its_music()
    {
        var mixer = Sound.Mixer!;
        mixer.Set("MusicVolume", -20);
        mixer.FadeTo("InBattle", 0.3f);
        app.RunFrames(30);
        // Levels are decibels: -20 gives 10^(-20/20) = 0.1. The fade of 0.3 s is over after 30
        // frames, or 0.5 s.
        Assert.Equal((0.1f, 0, 1, 1), (mixer.Gain("Battle"), mixer.Gain("Calm"), mixer.Gain("UI"), mixer.Gain("Video")));
        mixer.FadeTo("InGame", 0);
        // A fade of 0 s takes effect without a frame. The music volume set by hand outlasts the
        // change of snapshot and now applies to Calm.
        Assert.Equal((0, 0.1f), (mixer.Gain("Battle"), mixer.Gain("Calm")));

        mixer.Set("InDoor", 20);
        Assert.Equal(0.1f, mixer.Gain("Weather"));
        mixer.Clear("InDoor");
        Assert.Equal(1, mixer.Gain("Weather"));
        mixer.Clear("MusicVolume");
    }

    [Fact]
    public void Distance_side_and_mixer_decide_what_is_heard()
    {
        var listener = new SceneObject("Ears").Add<AudioListener>();
        var source = new SceneObject("S") { Position = new(20, 0, 0) }.Add<AudioSource>();
        (source.Clip, source.SpatialBlend, source.Loop, source.Group) = (app.Assets.Load<AudioClip>("Sounds/Weather/Fire"), 1, true, "Effects");
        source.Play();
        var voice = Assert.Single(app.Get<SoundService>().Voices);
        app.RunFrames(1);
        Assert.Equal(0.2f, voice.Gain, 3);
        Assert.True(voice.Pan > 0.5f);
        // Turning the listener around moves the source to the other ear; the same voice object is
        // updated.
        listener.SceneObject.Euler = new(0, 180, 0);
        app.RunFrames(1);
        Assert.True(voice.Pan < -0.5f);

        Sound.Mixer = new AudioMixer
        {
            Groups = [new() { Name = "Effects", Parent = "Master", Parameter = "EffectsVolume" }, new() { Name = "Master" }],
            Snapshots = [new() { Name = "Loud" }, new() { Name = "Quiet", Levels = { ["EffectsVolume"] = -20 } }],
        };
        Sound.Mixer.FadeTo("Quiet", 1);
        app.RunFrames(30);
        // Half of the fade is over. Halfway in decibels is -10, so 0.2 * 0.316 = 0.063; halfway in
        // plain gain would be 0.11 and fall outside the range.
        Assert.InRange(voice.Gain, 0.05f, 0.09f);
        app.RunFrames(40);
        // After 70 frames the fade of 60 is complete: 0.2 * 0.1 = 0.02.
        Assert.Equal(0.02f, voice.Gain, 3);
        Sound.Mixer.Set("EffectsVolume", AudioMixer.Silence);
        app.RunFrames(1);
        Assert.Equal(0, voice.Gain);
        // Clearing returns to the level of the current snapshot, -20, and not to full volume.
        Sound.Mixer.Clear("EffectsVolume");
        app.RunFrames(1);
        Assert.Equal(0.02f, voice.Gain, 3);
    }

    /// <summary>
    /// At distance 8, Natural gives 4 / 8 = 0.5 and Linear (12 - 8) / (12 - 4) = 0.5. Curve is read
    /// at distance / MaxDistance and ignores MinDistance: 8 / 20 = 0.4 on an eased fall from 1 to 0
    /// gives 1 - (3 * 0.16 - 2 * 0.064) = 0.648.
    /// </summary>
    [Theory]
    [InlineData(RollOff.Natural, 1, 1, 0.5, 0)]
    [InlineData(RollOff.Linear, 1, 1, 0.5, 0)]
    [InlineData(RollOff.Curve, 0.993, 0.896, 0.648, 0)]
    public void Each_roll_off_fades_in_its_own_way(RollOff kind, float atOne, float atFour, float atEight, float atTwenty)
    {
        var source = new SceneObject("S").Add<AudioSource>();
        (source.RollOff, source.MinDistance, source.MaxDistance) = (kind, 4, kind == RollOff.Linear ? 12 : 20);
        source.DistanceCurve = new Curve(new(0, 1), new(1, 0));

        var heard = new[] { 1, 4, 8, 20 }.Select(x => MathF.Round(source.VolumeAt(x), 3));

        Assert.Equal([atOne, atFour, atEight, atTwenty], heard);
    }

    [Fact]
    public void The_whole_volume_and_a_listener_that_is_off_silence_the_world()
    {
        var ears = new SceneObject("Ears").Add<AudioListener>();
        var source = new SceneObject("S").Add<AudioSource>();
        (source.Clip, source.SpatialBlend, source.Loop) = (app.Assets.Load<AudioClip>("Sounds/Weather/Fire"), 1, true);
        source.Play();
        var voice = Assert.Single(app.Get<SoundService>().Voices);

        // Changes the shared state and runs the frame that carries it into the voice, so the order
        // of the calls in the list below matters.
        float Heard(float volume, bool listens)
        {
            (Sound.Volume, ears.Enabled) = (volume, listens);
            app.RunFrames(1);
            return voice.Gain;
        }

        // A volume of 7 is held to 1. Switching the listener off silences the voice without ending
        // it, so it is heard again at the last step.
        Assert.Equal([1, 0.25f, 0, 1], [Heard(7, true), Heard(0.25f, true), Heard(1, false), Heard(1, true)]);
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void Sounds_that_play_on_allocate_nothing()
    {
        new SceneObject("Ears").Add<AudioListener>();
        Sound.Mixer = app.Assets.Load<AudioMixer>("Sounds/Mixer");
        Gestures.Add(new SwipeGesture());
        foreach (var group in (string[])["Calm", "Weather", "World"])
        {
            var source = new SceneObject(group).Add<AudioSource>();
            (source.Clip, source.SpatialBlend, source.Loop, source.Group) = (app.Assets.Load<AudioClip>("Sounds/Weather/Fire"), 1, true, group);
            source.Play();
        }
        // Lets everything that is allocated once, at the start, happen before the measuring.
        app.RunFrames(100);
        Assert.Equal(0, Garbage.Of(() => app.RunFrames(100)));
        Assert.Equal(3, app.Get<SoundService>().Voices.Count);
    }

    [Fact]
    public void A_missing_video_reports_an_error_instead_of_keeping_others_waiting()
    {
        // The player has nothing to play, so Play must end in Failed with a message and not in an
        // endless wait.
        var player = new SceneObject("V").Add<VideoPlayer>();
        var told = "";
        player.Failed.Add(x => told = x);
        player.Play();
        app.RunFrames(2);
        Assert.NotEqual("", told);
        Assert.False(player.IsPlaying);
    }
}
