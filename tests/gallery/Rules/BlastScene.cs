/*
 * Sets off the same explosion at four places with different delays, so that one picture shows four
 * of its ages. Build places a Charge for each entry of Starts, and its routine waits and then
 * spawns the template. Check counts the spawned objects among the scene's roots by name.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>One blast in four moments, the youngest at the left.</summary>
public sealed class BlastScene : GalleryScene
{
    /// <summary>
    /// Seconds of delay: one second in, the blasts are 0.05, 0.2, 0.5 and 1 second old.
    /// </summary>
    static readonly float[] Starts = [0.95f, 0.8f, 0.5f, 0];

    public override int PictureFrames => 60;

    public override void Build()
    {
        _ = new Yard(new Vector3(0, 13, 24), new Vector3(0, 1.5f, 0), 42);
        for (var i = 0; i < Starts.Length; i++)
            new SceneObject("Charge") { Position = new Vector3((i * 8) - 12, 0, 0) }.Add<Charge>().Start = Starts[i];
    }

    public override void Check()
    {
        App.Current.RunFrames(90);
        Assert.Equal(4, Blasts());
        App.Current.RunFrames(300);
        // Charge doesn't remove what it spawns, so this holds only if the explosions clear
        // themselves away.
        Assert.Equal(0, Blasts());
    }

    static int Blasts() => App.Current.Scene.Roots.Count(x => x.Name == "ExplosionDefault");

    sealed class Charge : Component
    {
        /// <summary>
        /// Build sets this after Add has returned, so it is read in the routine and not while the
        /// component is being added.
        /// </summary>
        public float Start;

        protected override void OnStart() => StartRoutine(Burst());

        IEnumerator<Wait> Burst()
        {
            yield return Wait.Seconds(Start);
            App.Current.Assets.Load<Template>("Particles/ExplosionDefault")!.Instantiate(SceneObject.Position, Quaternion.Identity);
        }
    }
}
