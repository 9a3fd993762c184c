using System.Numerics;
using Jitter2;

namespace Zelk.Engine;

/// <summary>Lets bodies fall that are not moved by code. It costs nothing while there are none.</summary>
sealed class Simulation(PhysicsWorld colliders) : IDisposable
{
    const float LongestStep = 1f / 60;

    /// <summary>Parents before children: placing a bone moves those below it.</summary>
    readonly List<FallingBody> bodies = [];
    World? world;

    public int Count => bodies.Count;

    public void Add(Body body)
    {
        if (Find(body) is not null)
            return;
        var depth = Depth(body.SceneObject);
        var at = bodies.Count;
        while (at > 0 && bodies[at - 1].Depth > depth)
            at--;
        bodies.Insert(at, new FallingBody(body, depth));
    }

    public void Remove(Body body)
    {
        if (Find(body) is not { } falling)
            return;
        bodies.Remove(falling);
        if (world is not null)
            falling.Leave(world);
    }

    public FallingBody? Find(Body body)
    {
        foreach (var falling in bodies)
            if (ReferenceEquals(falling.Body, body))
                return falling;
        return null;
    }

    public void Step(float delta)
    {
        if (bodies.Count == 0)
            return;
        world ??= Open();
        Prepare(world);
        var steps = Math.Max(1, (int)MathF.Ceiling((delta / LongestStep) - 0.01f));
        world.Gravity = Physics.Gravity.ToJitter();
        for (var i = 0; i < steps; i++)
        {
            foreach (var falling in bodies)
                falling.FeelLevel(world, colliders, delta / steps);
            if (!TryStep(world, delta / steps))
            {
                Recover();
                return;
            }
        }
        foreach (var falling in bodies)
            falling.Show();
    }

    public void Dispose()
    {
        if (world is not null)
            world.Dispose();
        world = null;
        bodies.Clear();
    }

    /// <summary>False when a body has left all numbers behind, with which none could fall any more.</summary>
    bool TryStep(World world, float step)
    {
        try
        {
            // The bodies are few, and one thread gives the same fall every time.
            world.Step(step, multiThread: false);
        }
        catch (ArithmeticException)
        {
            return false;
        }
        return !bodies.Exists(static x => x.IsLost);
    }

    /// <summary>Lets a lost figure fall once more from where it stood. All others go on in a new world.</summary>
    void Recover()
    {
        var lost = bodies.Where(x => x.IsLost).Select(x => x.Trunk).ToHashSet();
        foreach (var falling in bodies)
            if (lost.Count == 0 || lost.Contains(falling.Trunk))
                falling.BeginAnew();
            else
                falling.Show();
        foreach (var falling in bodies)
            falling.LoseTwin();
        world!.Dispose();
        world = null;
    }

    static World Open() => new()
    {
        // Otherwise each run of the program lets the same fall end elsewhere.
        SolveMode = SolveMode.Deterministic,
        SubstepCount = 4,
        SolverIterations = (8, 4),
        BroadPhaseFilter = new BodyPairs(),
    };

    static int Depth(SceneObject at)
    {
        var depth = 0;
        for (var above = at.Parent; above is not null; above = above.Parent)
            depth++;
        return depth;
    }

    void Prepare(World into)
    {
        foreach (var falling in bodies)
            falling.Follow(into);
        foreach (var falling in bodies)
            if (!falling.IsJoined && falling.Body.Get<Joint>() is { ConnectedBody: { } above } joint && above != null && Find(above) is { } holder)
                falling.Join(joint, holder, into);
    }
}
