using System.Numerics;
using Zelk.Engine;

namespace Zelk.Desktop;

/// <summary>Walks to where the player clicks and goes round what stands in the way; runs on a double click.</summary>
sealed class Walker : Component
{
    const float Walk = 2.6f;
    const float Run = 9;
    const float Body = 0.5f;

    // Hens and buckets bar no way.
    const float Chest = 1.7f;
    const double DoubleClick = 0.35;

    static readonly float[] Ways = [0, 25, -25, 50, -50, 80, -80];

    readonly RayHit[] ahead = new RayHit[8];
    Animator? animator;
    Vector3 goal;
    double lastClick = -1;
    float speed;
    bool runs;

    protected override void OnCreate()
    {
        animator = Person.Hero(SceneObject);
        SceneObject.Add<Footsteps>();
        goal = SceneObject.Position;
    }

    protected override void OnStep()
    {
        if (Engine.Input.Down(KeyCode.MouseLeft) && Ui.Hit(Engine.Input.Pointer) == null)
            Choose();
        var way = (goal - Position) * new Vector3(1, 0, 1);
        var wanted = way.Length() < 0.15f ? 0 : MathF.Min(runs ? Run : Walk, way.Length() * 4);
        if (wanted > 0 && FreeWay(Vector3.Normalize(way)) is { } direction)
            SceneObject.Rotation = Rotations.Toward(SceneObject.Rotation, Rotations.Look(direction), 420 * Time.Delta);
        else
            wanted = 0;
        KeepOff();
        speed = Maths.Toward(speed, wanted, 18 * Time.Delta);
        SceneObject.Move(new Vector3(0, 0, speed * Time.Delta));
        if (animator != null)
            animator.SetFloat("Speed", speed);
    }

    void Choose()
    {
        var camera = Camera.Main;
        if (camera == null)
            return;
        var ray = camera.ScreenToRay(Engine.Input.Pointer);
        if (Maths.HitPlane(ray.Origin, ray.Direction, Vector3.UnitY, Vector3.Zero) is not { } distance)
            return;
        runs = Time.RealNow - lastClick < DoubleClick;
        lastClick = Time.RealNow;
        goal = ray.At(distance);
    }

    /// <summary>The direction nearest to the wanted one in which two paces are free.</summary>
    Vector3? FreeWay(Vector3 wanted)
    {
        foreach (var turn in Ways)
        {
            var way = Vector3.Transform(wanted, Rotations.Yaw(turn));
            if (IsFree(way))
                return way;
        }
        return null;
    }

    /// <summary>Steps away from what it leans against.</summary>
    void KeepOff()
    {
        var count = Physics.Sweep(new Ray(Position + new Vector3(0, Chest, 0), SceneObject.Forward), Body, ahead, 0.01f);
        for (var i = 0; i < count; i++)
            SceneObject.Position += ahead[i].Normal * new Vector3(1, 0, 1) * Time.Delta;
    }

    /// <summary>What is touched already bars only the way into it, so that nobody gets stuck at a wall.</summary>
    bool IsFree(Vector3 way)
    {
        var count = Physics.Sweep(new Ray(Position + new Vector3(0, Chest, 0), way), Body, ahead, 1.6f);
        for (var i = 0; i < count; i++)
            if (Vector3.Dot(ahead[i].Normal, way) < -0.15f)
                return false;
        return true;
    }
}
