/*
 * Moves the particles and writes them out for drawing. Each step emits what is due, flies all,
 * tells the hits and only then may destroy the object. The living ones fill the first places of
 * the array up to the count, in no lasting order, and whatever lies beyond is stale. Flying also
 * gathers the box that serves as bounds while any are alive.
 */
using System.Numerics;

namespace Zelk.Engine;

public sealed partial class Particles
{
    /// <summary>A way that ends just before a surface counts as a hit: the next one would begin inside.</summary>
    const float Reach = 0.02f;

    [NonSerialized]
    Particle[] flying = new Particle[16];

    [NonSerialized]
    int count;

    [NonSerialized]
    float sinceStart;

    [NonSerialized]
    float owed;

    [NonSerialized]
    Bounds reach;

    readonly List<Vector3> hits = [];

    // Of their own, so that weather and fires do not disturb the game's dice.
    [NonSerialized]
    uint dice = 0x9e3779b9;

    public int Count => count;

    protected override Bounds FindBounds(in Matrix4x4 world) => count == 0 ? new Bounds(world.Translation, world.Translation) : reach;

    protected internal override void OnStep()
    {
        var delta = Time.Delta;
        if (delta <= 0)
            return;
        sinceStart += delta;
        var emits = Emitting && (Duration <= 0 || sinceStart <= Duration);
        if (emits)
        {
            owed += Rate * delta;
            // Only whole particles are emitted and the rest is kept: a rate of 10 with steps of
            // 0.016 owes 0.16 each, so the seventh step emits one and keeps 0.12.
            var due = (int)owed;
            owed -= due;
            Emit(due);
        }
        Fly(delta);
        TellHits();
        // Without a duration only a rate of 0 or less counts as ended, so a mere burst can take
        // its object along while a steady flow keeps it.
        if (RemovesObject && count == 0 && (Duration > 0 ? sinceStart > Duration : Rate <= 0))
            SceneObject.Destroy();
    }

    /// <summary>Three rows a particle, as the particles' shader reads them.</summary>
    internal void Write(Span<Vector4> rows)
    {
        // The caller must bring room for three rows for each living particle.
        for (var i = 0; i < count; i++)
        {
            ref var one = ref flying[i];
            var t = one.Age / one.Life;
            var color = Color.Lerp(StartColor, EndColor, t);
            // Nothing pops up: the first tenth of a life fades in.
            var alpha = color.A * MathF.Min(t * 10, 1);
            color = color.ToLinear();
            rows[i * 3] = new Vector4(one.Place, Size.X + ((Size.Y - Size.X) * t));
            rows[(i * 3) + 1] = new Vector4(color.R * Brightness, color.G * Brightness, color.B * Brightness, alpha);
            rows[(i * 3) + 2] = new Vector4(one.Velocity * Streak, one.Seed);
        }
    }

    void Emit(int more)
    {
        if (more <= 0)
            return;
        while (flying.Length < count + more)
            Array.Resize(ref flying, flying.Length * 2);
        var (world, turn) = (SceneObject.World, SceneObject.Rotation);
        for (var i = 0; i < more; i++)
        {
            var start = Center + (Area * new Vector3(Between(-0.5f, 0.5f), Between(-0.5f, 0.5f), Between(-0.5f, 0.5f)));
            // The root keeps them from crowding around the middle: with a hollow of 0 and a spread
            // of 15, a draw of 0.25 tilts by 7.5 degrees, so a quarter of them fill the inner
            // half.
            var (tilt, round) = (Maths.Lerp(Hollow, Spread, MathF.Sqrt(Between(0, 1))) * MathF.PI / 180, Between(0, MathF.Tau));
            var way = new Vector3(MathF.Sin(tilt) * MathF.Cos(round), MathF.Cos(tilt), MathF.Sin(tilt) * MathF.Sin(round));
            // Age starts at 0, and the least life of 0.01 keeps the division of age by life from
            // meeting a zero.
            flying[count++] = new Particle
            {
                Place = Vector3.Transform(start, world),
                Velocity = Vector3.Transform(way, turn) * Between(Speed.X, Speed.Y),
                Life = MathF.Max(Between(Life.X, Life.Y), 0.01f),
                Seed = Between(0, 100),
            };
        }
    }

    void Fly(float delta)
    {
        var wind = Surroundings.Current.WindDirection * Drift;
        // A power of the step's length, so that the loss doesn't depend on the frame rate: a drag
        // of 0.75 keeps half in half a second and a quarter after two such steps.
        var keep = MathF.Pow(1 - Maths.Clamp01(Drag), delta);
        var box = Bounds.Nothing;
        for (var i = 0; i < count;)
        {
            ref var one = ref flying[i];
            one.Age += delta;
            one.Velocity.Y -= Gravity * delta;
            one.Velocity *= keep;
            if (Swirl > 0)
            {
                var t = one.Seed + (one.Age * 2.3f);
                one.Velocity += new Vector3(MathF.Sin(t * 1.7f), MathF.Sin(t * 1.1f) * 0.4f, MathF.Cos(t * 1.3f)) * (Swirl * delta);
            }
            var from = one.Place;
            // Wind shifts the place and not the velocity, so neither drag nor streaks take part in
            // it.
            one.Place += (one.Velocity + new Vector3(wind.X, 0, wind.Y)) * delta;
            if (one.Age >= one.Life || Meets(from, one.Place))
            {
                // The last living one fills the gap, and the index stays because that one has not
                // flown in this step yet.
                flying[i] = flying[--count];
                continue;
            }
            box = box.With(one.Place);
            i++;
        }
        // The box holds only middles, so it grows by the larger radius and a streak at the highest
        // starting speed.
        reach = box.IsNothing ? default : box.Grown(MathF.Max(Size.X, Size.Y) + (Streak * Speed.Y));
    }

    /// <summary>Whether something stopped one on its way. Drops are fast and roofs thin, so the whole way counts.</summary>
    bool Meets(Vector3 from, Vector3 to)
    {
        foreach (var blocker in blockers)
        {
            if (blocker == null || !blocker.Bounds.Meets(new Bounds(Vector3.Min(from, to), Vector3.Max(from, to))))
                continue;
            var way = to - from;
            var length = way.Length();
            if (length > 0 && blocker.Ray(new Ray(from, way / length), out var hit, length + Reach))
                return Report(hit.Point);
        }
        // Without a floor the comparison with null is false and the particle flies on.
        return to.Y <= Floor && Report(to);
    }

    /// <summary>
    /// True in every case, so that a caller can report and end the particle in one expression;
    /// places are kept only while somebody listens.
    /// </summary>
    bool Report(Vector3 place)
    {
        if (Hit is not null)
            hits.Add(place);
        return true;
    }

    /// <summary>Only after all have flown, since whoever is told may switch this off or on.</summary>
    void TellHits()
    {
        foreach (var place in hits)
        {
            try
            {
                Hit?.Invoke(place);
            }
            catch (Exception e)
            {
                // One listener's failure must not keep the other places from being told or the
                // list from being cleared.
                Log.Exception(e, this);
            }
        }
        hits.Clear();
    }

    float Between(float least, float most)
    {
        // These shifts never turn a number other than 0 into 0, so the dice can't get stuck. The
        // upper 24 bits then give a part from 0 to just below 1.
        dice ^= dice << 13;
        dice ^= dice >> 17;
        dice ^= dice << 5;
        return least + ((most - least) * (dice >> 8) / 16777216f);
    }
}
