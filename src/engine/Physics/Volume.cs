using System.Runtime.InteropServices;

namespace Zelk.Engine;

/// <summary>A trigger collider and who is inside.</summary>
sealed class Volume(Collider collider)
{
    readonly List<Guest> guests = [];

    public Collider Collider { get; } = collider;

    public bool IsEmpty => guests.Count == 0;

    /// <summary>Whether a collider is still inside; from now on its leaving is worth a call.</summary>
    public bool Greet(Collider other)
    {
        var at = Find(other);
        if (at >= 0)
            CollectionsMarshal.AsSpan(guests)[at].Told = true;
        return at >= 0;
    }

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
            if (guests[i].Told)
                calls.Add(new TriggerCall(TriggerKind.Exit, this, guests[i].Collider));
            RemoveAt(i);
        }
    }

    public void Empty(List<TriggerCall> calls) => Sweep(-1, calls);

    /// <summary>Takes a collider out; false when nobody was told that it had come.</summary>
    public bool Forget(Collider other)
    {
        var at = Find(other);
        if (at < 0)
            return false;
        var told = guests[at].Told;
        RemoveAt(at);
        return told;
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
        public bool Told;
    }
}
