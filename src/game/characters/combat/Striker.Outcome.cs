using System.Numerics;
using static Zelk.CharacterComponent;

namespace Zelk;

/// <summary>What a volley reports while it is decided.</summary>
sealed partial class Striker
{
    public CharacterComponent Owner => owner;

    /// <summary>Every shot is aimed anew. Where it hits may be another part.</summary>
    public void AimAt(Aim part) => Aim = part;

    /// <summary>It left the barrel.</summary>
    public void NoteShot(int number)
    {
        if (number < 32)
            ShotMask |= 1 << number;
    }

    public void NoteMiss(Vector3 place, WeaponProto proto)
    {
        MissedTo = place;
        ShowMiss(proto);
    }

    /// <summary>It lies somewhere now.</summary>
    public void LetGoOfThrown() => Thrown = null;

    public void Finish(bool hit) => (Target, Last.hit) = (null, hit);

    /// <summary>Whoever leaves a level remembers nobody there.</summary>
    public void Forget() => (Last.target, Last.hit, Target) = (null, false, null);
}
