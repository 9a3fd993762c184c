/*
 * Lets three looping sounds circle the listener and draws what is heard of them as text. Build
 * makes a label, a source and an Orbit for each entry of Sources. Orbit then moves its object in
 * each step and writes loudness and side into its label. Check reads the voices of the sound
 * service and compares their gain and panning.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>A fire, a generator and a wolf go round the listener; each bar shows how loud and from which side it is heard.</summary>
public sealed class SoundScene : GalleryScene
{
    /// <summary>
    /// From the nearest to the farthest, which Check relies on when it expects the gain to fall
    /// from voice to voice. Speed is in degrees a second, and a negative one goes round the other
    /// way.
    /// </summary>
    static readonly (string Name, string Clip, float Distance, float Speed)[] Sources =
    [
        ("Fire", "Sounds/Weather/Fire", 6, 40), ("Generator", "Sounds/Things/Generator", 12, -25), ("Wolf", "Sounds/Animals/Wolf_Howl", 24, 15),
    ];

    readonly List<Orbit> orbits = [];

    public override void Build()
    {
        var page = new Page();
        page.Text("Listen: each sound goes round you.", 60, 30, 900, 30).FontSize = 20;
        // The orbits run round the origin, and the listener is given no other place.
        new SceneObject("Ears").Add<AudioListener>();
        var y = 110;
        foreach (var (name, clip, distance, speed) in Sources)
        {
            page.Text(name, 60, y);
            var source = new SceneObject(name).Add<AudioSource>();
            (source.Clip, source.Loop, source.SpatialBlend) = (App.Current.Assets.Load<AudioClip>(clip), true, 1);
            var orbit = source.SceneObject.Add<Orbit>();
            (orbit.Distance, orbit.Speed, orbit.Says) = (distance, speed, page.Text("", 220, y, 900));
            orbits.Add(orbit);
            // Comes after the clip and the other settings have been given.
            source.Play();
            y += 60;
        }
    }

    public override void Check()
    {
        App.Current.RunFrames(2);
        var voices = App.Current.Get<SoundService>().Voices;
        Assert.Equal(3, voices.Count);
        Assert.True(voices[0].Gain > voices[1].Gain && voices[1].Gain > voices[2].Gain);
        var sides = new List<float>();
        // Nine times 60 frames: at 60 a second the fire, at 40 degrees a second, goes round
        // exactly once and so passes both sides.
        for (var i = 0; i < 9; i++)
        {
            App.Current.RunFrames(60);
            sides.Add(voices[0].Pan);
        }
        Assert.True(sides.Max() > 0.6f && sides.Min() < -0.6f);
        Assert.Contains("right", orbits[0].Says.Text + orbits[1].Says.Text + orbits[2].Says.Text);
    }

    sealed class Orbit : Component
    {
        public float Distance { get; set; }

        public float Speed { get; set; }

        public Label Says { get; set; } = null!;

        protected override void OnStep()
        {
            // Degrees become radians here. At a speed of 40 the angle is 90 degrees after 2.25
            // seconds, which puts the fire at X = 6 and Z = 0.
            var angle = (float)Time.Now * Speed * MathF.PI / 180;
            Position = new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)) * Distance;
            // The voice is found by its clip, so two orbits with the same clip would both show the
            // first. Without a voice the label keeps its last text.
            var voice = App.Current.Get<SoundService>().Voices.FirstOrDefault(x => x.Clip == Get<AudioSource>()!.Clip);
            if (voice is null)
                return;
            // A panning from -0.2 to 0.2 counts as the middle, which keeps the word from
            // flickering between the sides.
            var side = voice.Pan > 0.2f ? "right" : voice.Pan < -0.2f ? "left" : "middle";
            // A gain of 0.5 gives 40 strokes; fractions are cut off.
            Says.Text = new string('|', (int)(voice.Gain * 80)) + " " + side;
        }
    }
}
