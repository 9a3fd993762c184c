using System.Runtime.CompilerServices;

namespace Zelk.Engine;

/// <summary>
/// The base of everything that can be destroyed while others still refer to it: scene objects, components and assets.
/// A destroyed one equals null; <c>is null</c>, <c>?.</c> and <c>??</c> do not see that, so the build refuses them here.
/// </summary>
[ComparesAbsence]
public abstract class EngineObject
{
    static int lastId;

    protected EngineObject() => Id = Interlocked.Increment(ref lastId);

    /// <summary>Never 0, and the same for as long as the object lives.</summary>
    [field: NonSerialized]
    public int Id { get; }

    public virtual string Name { get; set; } = "";

    [field: NonSerialized]
    public bool IsDestroyed { get; private set; }

    public static bool operator ==(EngineObject? a, EngineObject? b)
    {
        if (ReferenceEquals(a, b))
            return true;
        if (a is null)
            return b!.IsDestroyed;
        return b is null && a.IsDestroyed;
    }

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public sealed override bool Equals(object? other) => ReferenceEquals(this, other);

    public sealed override int GetHashCode() => RuntimeHelpers.GetHashCode(this);

    public override string ToString() => $"{Name} ({GetType().Name})";

    protected void MarkDestroyed() => IsDestroyed = true;
}
