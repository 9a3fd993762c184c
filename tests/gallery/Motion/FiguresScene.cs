/*
 * Stages a walker, a runner, an old man who looks after the walker, and a shooter with a victim,
 * and lists the clip events on screen. Rounds, Gazer and Duel each drive the figure they sit on,
 * while Note gathers what Figure.Heard tells into the list that Check reads. The victim falls by
 * way of Duel, whose Attack answers the event of the shooter's clip.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>People who walk, run, look after each other, shoot and fall, with the events of their clips as they come.</summary>
public sealed class FiguresScene : GalleryScene
{
    readonly List<string> heard = [];
    Label list = null!;
    Figure walker = null!;
    Figure victim = null!;
    Figure shooter = null!;
    Gazer gazer = null!;

    public override int PictureFrames => 215;

    public override void Build()
    {
        var yard = new Yard(new Vector3(-0.6f, 16, -14), new Vector3(-0.6f, 1, 0.8f), 38);
        yard.Text("<b>Events of their clips</b>", 24, 20, 300, 24);
        list = yard.Text("", 24, 48, 300, 460);
        // Joined before any figure is made, so that no event is missed; Check leaves it again at
        // its end.
        Figure.Heard += Note;

        walker = Figure.Make("Scout", "Scout", new Vector3(0, 0, 5), 90, hair: "Tail");
        walker.SceneObject.Add<Rounds>().Radius = 3.2f;
        var runner = Figure.Make("Youth", "Youth", new Vector3(0.6f, 0, 0), 0, hair: "UniqueShort");
        (runner.SceneObject.Add<Rounds>().Radius, runner.Get<Rounds>()!.Speed) = (7.2f, 9);
        gazer = Figure.Make("Elder", "Elder", new Vector3(0, 0, 0.4f), 180, hair: "Businessman").SceneObject.Add<Gazer>();
        gazer.Target = walker.SceneObject;
        shooter = Figure.Make("Warden", "Warden", new Vector3(-4.6f, 0, -3.4f), 90, "HuntingRifle", "Rifle", "UniqueShort");
        victim = Figure.Make("Stray", "Stray", new Vector3(3.2f, 0, -3.4f), -90, hair: "Tail");
        victim.Push = new Vector3(60, 25, 0);
        shooter.SceneObject.Add<Duel>().Victim = victim;
    }

    public override void Check()
    {
        var app = App.Current;
        // Either sign will do: the event of the dying clip, or limbs that already exist.
        Assert.True(app.RunUntil(() => heard.Contains("Stray: Dead") || victim.Limbs.Count > 0, 20));
        // What the shooter's clip said came in the order of the clip.
        Assert.Equal(["PreAttack", "Attack", "AnimReady"], heard.Where(x => x.StartsWith("Warden")).Take(3).Select(x => x[8..]));
        // "Warden: " is eight characters long, so cutting them off leaves the bare event.
        Assert.Contains("Scout: Step", heard);
        Assert.Contains("Youth: Step (running)", heard);
        // The old man's head follows the scout, and his feet stay.
        var way = walker.Position - gazer.Position;
        // Multiplying by (1, 0, 1) drops the height, so only the turn to the side is measured. The
        // range is wide because spine and neck have limits and follow with a delay.
        Assert.InRange(Maths.Angle(gazer.HeadForward * new Vector3(1, 0, 1), way * new Vector3(1, 0, 1)), 0, 100);

        app.RunFrames(60 * 10);
        foreach (var limb in victim.Limbs)
        {
            Assert.InRange(limb.Position.Y, -0.1f, 1.2f);
            Assert.InRange(limb.Velocity.Length(), 0, 0.05f);
            // Held still only after its rest has been checked.
            limb.Kinematic = true;
        }
        Assert.Equal(0, app.Get<PhysicsWorld>().Falling);
        Figure.Heard -= Note;
    }

    void Note(string who, string what)
    {
        heard.Add($"{who}: {what}");
        // Only the last 18 lines are shown, but heard keeps them all for Check.
        list.Text = string.Join("\n", heard.TakeLast(18));
    }
}

/// <summary>Goes round in a circle.</summary>
public sealed class Rounds : Component
{
    float angle;
    Vector3 middle;

    public float Radius { get; set; } = 3;

    public float Speed { get; set; } = 2.6f;

    /// <summary>
    /// The starting place becomes the centre of the circle, not a point on it.
    /// </summary>
    protected override void OnStart() => middle = Position;

    protected override void OnStep()
    {
        // Speed over radius is the angle per second: 9 / 7.2 gives 1.25 radians, so the runner is
        // round in about five seconds.
        angle += Speed / Radius * Time.Delta;
        Position = middle + new Vector3(MathF.Sin(angle) * Radius, 0, MathF.Cos(angle) * Radius);
        // The direction in which the position changes: the derivative of (sin, cos) is (cos,
        // -sin).
        SceneObject.Rotation = Rotations.Look(new Vector3(MathF.Cos(angle), 0, -MathF.Sin(angle)));
        Get<Animator>()!.SetFloat("Speed", Speed);
    }
}

/// <summary>Turns spine and head after someone.</summary>
public sealed class Gazer : Component
{
    HeadLook look = null!;
    SceneObject head = null!;

    public SceneObject? Target { get; set; }

    public Vector3 HeadForward => head.Forward;

    protected override void OnStart()
    {
        SceneObject Bone(string name) => SceneObject.FindDeep("mixamorig:" + name)!;
        head = Bone("Head");
        look = new HeadLook(SceneObject,
            new HeadLookSegment(Bone("Spine"), Bone("Spine2")) { Responsiveness = 2.5f, Threshold = 30, BendingMultiplier = 0.6f, MaxAngleDifference = 90, MaxBendingAngle = 40 },
            new HeadLookSegment(Bone("Neck"), head) { Responsiveness = 4, Threshold = 0, BendingMultiplier = 0.7f, MaxAngleDifference = 30, MaxBendingAngle = 80 });
    }

    /// <summary>
    /// Turns the bones after the ordinary step, on top of the pose of the clip.
    /// </summary>
    protected override void OnAfterStep()
    {
        if (Target == null)
            return;
        // Three units above the feet, about where the head of a standing person is.
        look.Target = Target.Position + new Vector3(0, 3, 0);
        look.Apply(Time.Delta);
    }
}

/// <summary>Shoots every second or so until the other falls.</summary>
public sealed class Duel : Component
{
    float wait = 0.5f;
    int shots;

    public Figure? Victim { get; set; }

    protected override void OnStart() => Get<Animator>()!.SetFloat("InBattle", 1);

    protected override void OnStep()
    {
        wait -= Time.Delta;
        // Lets three shots through, at about 0.5, 1.7 and 2.9 seconds.
        if (wait > 0 || shots > 2)
            return;
        Get<Animator>()!.SetTrigger("Shoot");
        wait = 1.2f;
        shots++;
    }

    void Attack()
    {
        if (Victim != null)
            Victim.Animator.SetTrigger("Hit");
        // The count has already gone up when the clip reports its attack. The first attack
        // therefore sees 1 and only hits; once it sees 2, the victim dies as well.
        if (Victim != null && shots > 1)
            Victim.Animator.CrossFade("Die", 0.25f);
    }
}
