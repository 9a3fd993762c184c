using System.Runtime.InteropServices;

namespace Zelk.Engine;

/// <summary>A trigger collider and who is inside.</summary>
sealed class Volume(Collider collider)
{
    readonly List<Guest> guests = [];

    public Collider Collider { get; } = collider;

    public bool IsEmpty => guests.Count == 0;

    public bool Holds(Collider other) => Find(other) >= 0;

    /// <summary>Marks a collider as inside in this step.</summary>
    public void Note(Collider other, int stamp, List<TriggerCall> calls)
    {
        var at = Find(other);
        if (at >= 0)
        {
            CollectionsMarshal.AsSpan(guests)[at].Seen = stamp;
            calls.Add(new TriggerCall(TriggerKind.Stay, this, other));
            return;
        }
        guests.Add(new Guest { Collider = other, Seen = stamp });
        other.Volumes++;
        calls.Add(new TriggerCall(TriggerKind.Enter, this, other));
    }

    /// <summary>Those not seen in this step have left.</summary>
    public void Sweep(int stamp, List<TriggerCall> calls)
    {
        for (var i = 0; i < guests.Count;)
        {
            if (guests[i].Seen == stamp)
            {
                i++;
                continue;
            }
            calls.Add(new TriggerCall(TriggerKind.Exit, this, guests[i].Collider));
            RemoveAt(i);
        }
    }

    public void Empty(List<TriggerCall> calls) => Sweep(-1, calls);

    public bool Forget(Collider other)
    {
        var at = Find(other);
        if (at < 0)
            return false;
        RemoveAt(at);
        return true;
    }

    void RemoveAt(int at)
    {
        guests[at].Collider.Volumes--;
        guests.RemoveAt(at);
    }

    int Find(Collider other)
    {
        for (var i = 0; i < guests.Count; i++)
            if (ReferenceEquals(guests[i].Collider, other))
                return i;
        return -1;
    }

    struct Guest
    {
        public Collider Collider;
        public int Seen;
    }
}
