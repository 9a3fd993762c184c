/*
 * Runs a scene through hundreds of frames of random changes and compares the engine's answers with
 * slow, plain recalculations. Act makes one random change; the test calls it between frames, and
 * Mover calls it from within its own steps, so changes also land in the middle of others. After
 * each frame CheckObjects tests the tree, the searches and the order of steps, and CheckQueries
 * tests the physics overlap. A fixed seed makes a run repeatable.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

/// <summary>Objects made, moved, switched and destroyed at random, also by each other's steps: what the engine keeps must stay true.</summary>
public sealed class TurmoilTests : IDisposable
{
    const int Frames = 400;

    readonly TestApp test = new();
    readonly List<SceneObject> all = [];
    readonly Collider[] found = new Collider[255];
    Random random = new(1);

    public void Dispose() => test.Dispose();

    [Theory]
    [InlineData(22)]
    [InlineData(23)]
    [InlineData(46)]
    public void Searches_steps_queries_and_volumes_stay_true(int seed)
    {
        random = new Random(seed);
        Mover.Reset();
        // The targets of this assignment are evaluated from left to right, so Add has made the
        // collider before Get looks for it. The zone is not put in the list, so Act does not pick
        // it.
        var zone = new SceneObject("Zone").Add<Census>();
        (zone.SceneObject.Add<SphereCollider>().IsTrigger, zone.SceneObject.Get<SphereCollider>()!.Radius) = (true, 6);
        for (var frame = 0; frame < Frames; frame++)
        {
            for (var i = 0; i < 4; i++)
                Act();
            Time.Scale = random.Next(8) == 0 ? 0 : 1;
            // Cleared just before the frame, so that the checks see the steps of this frame alone.
            Mover.Stepped.Clear();
            test.App.RunFrames(1);
            // Destroyed objects compare equal to null and drop out here.
            all.RemoveAll(x => x == null);
            CheckObjects();
            CheckQueries();
        }
        Time.Scale = 1;
        // Without an action the steps stop changing the scene, and two quiet frames let the zone
        // catch up before its contents are compared.
        Mover.Act = null;
        test.App.RunFrames(2);
        Assert.Equal(Inside(zone.Position, 6).Where(x => x.Body != null).Select(x => x.Id).Order(), zone.Inside.Select(x => x.Id).Order());
        Assert.Empty(test.Errors);
    }

    void Act()
    {
        // Hooks this method up to the movers' steps, so from the first act on it can be entered
        // again while it is still running.
        Mover.Act = Act;
        if (all.Count < 20 || random.Next(4) == 0)
        {
            var made = new SceneObject("N" + random.Next(6), random.Next(2) == 0 ? Any() : null) { Position = Place() };
            made.Add<Mover>();
            made.Add<SphereCollider>();
            if (random.Next(2) == 0)
                made.Add<Body>();
            // Listed last, because adding the components above can already set off further acts,
            // which should not pick a half-built object.
            all.Add(made);
            return;
        }
        var one = Any();
        if (one == null)
            return;
        switch (random.Next(14))
        {
            case 0: one.DestroyNow(); break;
            case 1: one.Destroy(); break;
            case 2: one.DetachAndDestroy(); break;
            case 3: one.DestroyChildren(); break;
            case 4 or 5: one.Active = !one.Active; break;
            case 6: one.Name = "N" + random.Next(6); break;
            case 7: one.SiblingIndex = random.Next(5); break;
            // The check keeps an object from being put beneath its own descendant. Where a guard
            // like this fails, the switch falls to the default and moves the object instead.
            case 8 when Any().Exists(out var parent) && !parent.IsBelow(one): one.SetParent(parent, random.Next(2) == 0); break;
            case 9: one.Parent = null; break;
            case 10 when one.Get<SphereCollider>() is { } collider: collider.Enabled = !collider.Enabled; break;
            case 11 when one.Get<SphereCollider>() is { } collider: collider.Destroy(); break;
            case 12 when one.Get<Mover>() is { } mover: mover.Enabled = !mover.Enabled; break;
            default: one.Position = Place(); break;
        }
    }

    void CheckObjects()
    {
        Assert.Empty(test.Errors);
        foreach (var one in all.Where(x => x.InScene))
        {
            Assert.Equal(one.Active && (one.Parent == null || one.Parent.ActiveInHierarchy), one.ActiveInHierarchy);
            Assert.Contains(one, one.Parent == null ? test.App.Scene.Roots : one.Parent.Children);
        }
        // Lists the tree depth first with parents before children, the order in which Find must
        // meet the first active bearer of a name.
        var order = test.App.Scene.Roots.SelectMany(Walk).ToArray();
        for (var i = 0; i < 6; i++)
            Assert.Same(order.FirstOrDefault(x => x.Name == "N" + i && x.ActiveInHierarchy), test.App.Scene.Find("N" + i));
        // Steps must run in rising order of Id, and the next line rules out a mover stepping twice
        // in a frame.
        Assert.Equal(Mover.Stepped.Order(), Mover.Stepped);
        Assert.Equal(Mover.Stepped.Distinct(), Mover.Stepped);
        // IsOn follows the enable and disable calls received, so a lost or doubled call shows up
        // as a difference.
        foreach (var mover in test.App.Scene.FindAll<Mover>(inactiveToo: true))
            Assert.Equal(mover.IsActive, mover.IsOn);
    }

    void CheckQueries()
    {
        var center = Place();
        var count = Physics.Overlap(center, 4, found);
        // The buffer is reused, so entries past count are left from earlier queries. Ids are
        // sorted because the two sides may come in different orders.
        Assert.Equal(Inside(center, 4).Select(x => x.Id).Order(), found.Take(count).Select(x => x.Id).Order());
    }

    /// <summary>
    /// The plain recalculation: spheres of radius 0.5 times their largest scale touch the query
    /// when the centres are close enough, so at scale 1 a radius of 4 reaches 4.5.
    /// </summary>
    IEnumerable<SphereCollider> Inside(Vector3 center, float radius) => test.App.Scene.FindAll<SphereCollider>()
        .Where(x => x.IsActive && !x.IsTrigger && Vector3.Distance(x.Position, center) <= radius + (0.5f * Largest(x.SceneObject.WorldScale)));

    static float Largest(Vector3 v) => MathF.Max(v.X, MathF.Max(v.Y, v.Z));

    static IEnumerable<SceneObject> Walk(SceneObject at) => at.Children.SelectMany(Walk).Prepend(at);

    SceneObject? Any() => all.Count == 0 ? null : all[random.Next(all.Count)];

    /// <summary>
    /// Whole numbers, with the upper ends left out: X and Z run from -12 to 11, Y from -3 to 2.
    /// </summary>
    Vector3 Place() => new(random.Next(-12, 12), random.Next(-3, 3), random.Next(-12, 12));

    public sealed class Mover : Component
    {
        static int calls;
        static int depth;

        /// <summary>
        /// The counters are static, so a run that did not start them at zero would act at other
        /// moments than its seed gave before.
        /// </summary>
        public static void Reset() => (calls, depth) = (0, 0);

        public static Action? Act { get; set; }

        public static List<int> Stepped { get; } = [];

        public bool IsOn { get; private set; }

        protected override void OnEnable()
        {
            Assert.False(IsOn);
            IsOn = true;
            Meddle(9);
        }

        protected override void OnStart() => Meddle(3);

        protected override void OnStep()
        {
            Assert.True(IsOn);
            Stepped.Add(Id);
            Meddle(30);
        }

        protected override void OnDisable()
        {
            Assert.True(IsOn);
            // Set before meddling, so that steps set off from here find the new state.
            IsOn = false;
            Meddle(9);
        }

        protected override void OnDestroy()
        {
            Assert.False(IsOn);
            Meddle(5);
        }

        /// <summary>
        /// Acts on each call whose running number divides by seldom: call 60 acts from a step (30)
        /// or a start (3) but not from an enable (9). The depth limit lets at most four acts nest,
        /// or they could set each other off without end.
        /// </summary>
        static void Meddle(int seldom)
        {
            if (depth > 3 || ++calls % seldom != 0)
                return;
            depth++;
            Act?.Invoke();
            depth--;
        }
    }

    public sealed class Census : Component
    {
        public List<Collider> Inside { get; } = [];

        protected override void OnTriggerEnter(Collider other)
        {
            // Enter and exit must alternate for a collider. A failure here is logged as an error
            // of the step, which the test finds in its error list.
            Assert.DoesNotContain(other, Inside);
            Inside.Add(other);
        }

        protected override void OnTriggerExit(Collider other)
        {
            Assert.Contains(other, Inside);
            Inside.Remove(other);
        }
    }
}
