/*
 * Sets six pieces of furniture in a row, each with its own "Open" clip in a ClipPlayer and a
 * Fidget that plays it forwards and backwards. Check silences the Fidgets, then compares the
 * rotations of the parts when shut, open and shut again.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Doors and lids open, close backwards from wherever they are, and stand open at once when told so.</summary>
public sealed class LidsScene : GalleryScene
{
    static readonly string[] Things = ["Chest", "Crate", "Cupboard", "Locker", "PlankDoor", "SteelDoor"];

    readonly List<ClipPlayer> players = [];

    public override int PictureFrames => 75;

    public override void Build()
    {
        _ = new Yard(new Vector3(0, 11, -13), new Vector3(0, 1.4f, 0), 42);
        for (var i = 0; i < Things.Length; i++)
        {
            var player = Yard.Place("Furniture/" + Things[i], new Vector3((i * 3.2f) - 8, 0, 0), 180).Add<ClipPlayer>();
            player.Clips["Open"] = App.Current.Assets.Load<AnimationClip>($"Animations/{Things[i]}/Open");
            // Each starts 0.15 seconds after its neighbour, so they do not all move in step.
            player.SceneObject.Add<Fidget>().Wait = i * 0.15f;
            players.Add(player);
        }
    }

    public override void Check()
    {
        var app = App.Current;
        // Otherwise the Fidgets would start the clips again while they are being measured.
        foreach (var player in players)
            player.Get<Fidget>()!.Enabled = false;
        foreach (var player in players)
        {
            var shut = Pose(player);
            player.JumpToEnd("Open");
            var open = Pose(player);
            Assert.True(Differ(shut, open) > 0.2f, $"{player.Name} does not open");
            // From the end the clip runs back to its start, which must give the first pose again.
            player.SetSpeed("Open", -1);
            player.Play("Open");
            Assert.True(app.RunUntil(() => !player.IsPlaying, 5));
            Assert.True(Differ(shut, Pose(player)) < 0.01f, $"{player.Name} does not close");
        }
    }

    /// <summary>
    /// The absolute value is needed because q and -q are the same rotation. The part that turned
    /// most decides: a turn of 90 degrees gives (1 - 0.707) * 10, about 2.9. The limit 0.2 is thus
    /// about 23 degrees and 0.01 about 5.
    /// </summary>
    static float Differ(Quaternion[] a, Quaternion[] b) => a.Zip(b).Max(x => 1 - MathF.Abs(Quaternion.Dot(x.First, x.Second))) * 10;

    static Quaternion[] Pose(ClipPlayer player) => [.. player.SceneObject.GetAllInChildren<MeshRenderer>().Select(x => x.SceneObject.Rotation)];
}

/// <summary>Opens and closes again and again.</summary>
public sealed class Fidget : Component
{
    bool open;

    public float Wait { get; set; }

    protected override void OnStep()
    {
        Wait -= Time.Delta;
        if (Wait > 0)
            return;
        // Only the direction changes; a lid that is still on its way turns back from there.
        open = !open;
        var player = Get<ClipPlayer>()!;
        player.SetSpeed("Open", open ? 1 : -1);
        player.Play("Open");
        Wait = 2.5f;
    }
}
