/*
 * Builds the camp once in OnCreate: the layout with its obstacles, the fire, the player's figure
 * with a camera that follows it, the sounds and the people. From then on OnStep moves the hour
 * along and sets the sky and the lamps by it. The two share the list of lamps, which keeps the
 * full strength each lamp had when the camp was built.
 */
using System.Numerics;
using Zelk.Engine;

namespace Zelk.Desktop;

/// <summary>A small place to look around in until the game's own first scene exists.</summary>
sealed class Camp : Component
{
    const string Folder = "Levels/Camp";
    /// <summary>
    /// A whole day takes 48 minutes.
    /// </summary>
    const float HoursPerMinute = 0.5f;

    static readonly Vector3 Fire = new(-1.6f, 0.9f, 0.2f);

    readonly List<(Light Light, float Full)> lamps = [];
    float hour = 12;

    protected override void OnCreate()
    {
        var layout = Layout.Load(Folder)!;
        var place = layout.Build(Folder, lamps: true);
        // The strength is read before OnStep first changes it. Dimming the current value instead
        // would make the lamps weaker with each step.
        foreach (var light in place.GetAllInChildren<Light>())
            lamps.Add((light, light.Intensity));
        MakeSolid(place);
        AddFire();
        var hero = new SceneObject("Wanderer") { Position = new Vector3(3, 0, -5) }.Add<Walker>();
        new SceneObject("Camera") { Tag = Camera.MainTag }.Add<CampCamera>().Target = hero.SceneObject;
        AddSound("Music/Explore", "Calm", Vector3.Zero, 0, 0.5f);
        AddSound("Sounds/Weather/Wind", "Weather", Vector3.Zero, 0, 0.6f);
        AddSound("Sounds/Weather/Fire", "World", Fire, 1, 1);
        foreach (var person in layout.People)
            Person.Place(person);
    }

    protected override void OnStep()
    {
        // Hours a minute divided by 60 are hours a second; past 24 the count begins at 0 again.
        hour = Maths.Repeat(hour + (Time.Delta * HoursPerMinute / 60), 24);
        Surroundings.Current.SetHour(hour);
        // By day a lamp adds next to nothing to the sun.
        var dark = Maths.Clamp01((MathF.Abs(hour - 12.5f) - 5) / 2);
        foreach (var (light, full) in lamps)
        {
            // Between 7:30 and 17:30 dark is 0, before 5:30 and after 19:30 it is 1. At 18:30 it
            // is (6 - 5) / 2 = 0.5, which gives 0.56 of the full strength.
            light.Intensity = full * Maths.Lerp(0.12f, 1, dark);
            var flame = light.Get<Flicker>();
            if (flame != null)
                flame.Full = light.Intensity;
        }
    }

    /// <summary>What stands in the camp stands in the way; the ground itself is walked on.</summary>
    static void MakeSolid(SceneObject place)
    {
        // Low things get no collider, and neither does anything 30 or more wide, which is how the
        // ground is told apart.
        foreach (var renderer in place.GetAllInChildren<MeshRenderer>())
            if (renderer.Bounds.Size.Y > 0.8f && renderer.Bounds.Size.X < 30)
                renderer.SceneObject.Add<MeshCollider>();
    }

    static void AddFire()
    {
        // Smoke rises from 2 above the fire's point, at a height of 2.9, and sparks from 0.3 above
        // it, at 1.2.
        foreach (var name in new[] { "Campfire_Smoke", "Campfire_Sparks" })
            App.Current.Assets.Load<Template>("Particles/" + name)!.Instantiate(Fire + new Vector3(0, name.EndsWith("Smoke") ? 2 : 0.3f, 0), Quaternion.Identity);
    }

    static void AddSound(string clip, string group, Vector3 place, float spatial, float volume)
    {
        // The object is named after the last part of the path: "Sounds/Weather/Fire" gives "Fire".
        var source = new SceneObject(clip[(clip.LastIndexOf('/') + 1)..]) { Position = place }.Add<AudioSource>();
        (source.Clip, source.Loop, source.SpatialBlend, source.Volume) = (App.Current.Assets.Load<AudioClip>(clip), true, spatial, volume);
        (source.MinDistance, source.MaxDistance, source.Group) = (6, 60, group);
        source.Play();
    }
}
