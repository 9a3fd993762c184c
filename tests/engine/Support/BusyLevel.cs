/*
 * Builds a crowded scene that gives animation, physics and frame steps much to do at once. Build
 * writes a clip and a controller, loads the controller, and then adds walkers, trigger zones,
 * spinners and plain colliders. Walker moves its figure and drives the animator, while Counter
 * sums up trigger entries and animation events.
 */
using System.Numerics;

namespace Zelk.Engine.Tests;

/// <summary>2,000 objects, 500 of them with frame steps, 100 animated figures that walk through 50 volumes.</summary>
static class BusyLevel
{
    const int Bones = 12;

    public static void Build(TestApp test)
    {
        // Bone names here must match those AddWalker gives. The last key equals the first, so the
        // loop closes without a jump.
        var moves = string.Join(", ", Enumerable.Range(0, Bones).Select(x => $$"""
            "Bone{{x}}": { "rotation": [ { "time": 0, "value": [0, 0, 0] }, { "time": 0.5, "value": [{{x * 3}}, 0, 9] }, { "time": 1, "value": [0, 0, 0] } ] }
            """));
        test.Write("Walk.clip", $$"""{ "loop": true, "events": [ { "time": 0.2, "call": "Step", "int": 1 }, { "time": 0.7, "call": "Step" } ], "moves": { {{moves}} } }""");
        test.Write("Walker.controller", """
            { "parameters": [ { "name": "Speed" }, { "name": "Turn", "kind": "Trigger" } ],
              "layers": [ { "states": [
                { "name": "Move", "blendBy": "Speed", "blend": [ { "at": 0, "clip": "Walk" }, { "at": 3, "clip": "Walk" } ], "transitions": [ { "to": "Turn", "when": ["Turn"] } ] },
                { "name": "Turn", "clip": "Walk", "transitions": [ { "to": "Move", "after": 0.5 } ] } ] } ] }
            """);
        // Both files have to be written before this, because the controller refers to the clip.
        var controller = test.App.Assets.Load<AnimationController>("Walker");
        for (var i = 0; i < 100; i++)
            AddWalker(controller, i);
        for (var i = 0; i < 50; i++)
        {
            // The tuple's left side is worked out from left to right, so the collider is added
            // before Get looks for it.
            var zone = new SceneObject("Zone") { Position = new Vector3(i % 10 * 8, 0, i / 10 * 8) };
            (zone.Add<BoxCollider>().Size, zone.Get<BoxCollider>()!.IsTrigger) = (new Vector3(5), true);
            zone.Add<Counter>();
        }
        for (var i = 0; i < 350; i++)
            new SceneObject("Spinner").Add<Spinner>();
        // Bones count too: 100 walkers of 13 objects, 50 zones and 350 spinners make 1700, so at
        // most 300 are added here.
        for (var made = Count(test); made < 2000; made++)
            new SceneObject("Thing") { Position = new Vector3(made % 80, 0, 30) }.Add<SphereCollider>();
    }

    static int Count(TestApp test) => test.App.Scene.Roots.Sum(CountBelow);

    static int CountBelow(SceneObject at) => 1 + at.Children.Sum(CountBelow);

    static void AddWalker(AnimationController? controller, int number)
    {
        var figure = new SceneObject("Walker") { Position = new Vector3(number % 10 * 8, 0, number / 10 * 4) };
        var bone = figure;
        // Each bone hangs on the one before, giving a chain 12 deep rather than 12 children side
        // by side.
        for (var i = 0; i < Bones; i++)
            bone = new SceneObject("Bone" + i, bone) { LocalPosition = new Vector3(0, 0.3f, 0) };
        figure.Add<CapsuleCollider>();
        figure.Add<Body>();
        figure.Add<Walker>();
        figure.Add<Counter>();
        figure.Add<Animator>().Controller = controller;
    }
}

public sealed class Spinner : Component
{
    protected override void OnStep() => SceneObject.LocalRotation *= Rotations.Yaw(90 * Time.Delta);
}

/// <summary>Walks to and fro, asks what is near as people in the game do, and turns at times.</summary>
public sealed class Walker : Component
{
    static readonly int Speed = Animator.Hash("Speed");
    /// <summary>
    /// Both buffers are shared by all walkers and overwritten at each step, so the queries need no
    /// new arrays and the contents mean nothing afterwards.
    /// </summary>
    static readonly Collider[] Near = new Collider[255];
    static readonly RayHit[] Hits = new RayHit[64];

    protected override void OnStep()
    {
        // Sixty frames forward, then sixty back.
        var way = (Time.Frame / 60 % 2) == 0 ? 1 : -1;
        SceneObject.Move(new Vector3(0, 0, way * 5 * Time.Delta));
        var animator = Get<Animator>()!;
        // Gives 2.5 or 0.5, between the blend points 0 and 3, so both clips of the blend have a
        // part.
        animator.SetFloat(Speed, 1.5f + way);
        // The Id spreads the turns over the frames: Id 123 turns at frames 23, 73, 123 and so on.
        if (Time.Frame % 50 == Id % 50)
            animator.SetTrigger("Turn");
        Physics.Overlap(Position, 3, Near, triggers: true);
        Physics.RayAll(new Ray(Position + new Vector3(0, 9, 0), -Vector3.UnitY), Hits);
    }
}

public sealed class Counter : Component
{
    /// <summary>
    /// Static, so the counts run over all counters together; compare values from before and after.
    /// </summary>
    public static int Entered { get; private set; }

    public static int Steps { get; private set; }

    protected override void OnTriggerEnter(Collider other) => Entered++;

    /// <summary>
    /// The events of the walk clip call this by name, so the two must be renamed together.
    /// </summary>
    void Step(int foot) => Steps++;
}
