using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    [NonSerialized]
    double startledUntil;

    [NonSerialized]
    bool ducks;

    /// <summary>Something near has taken it from what it was doing.</summary>
    public bool IsStartled => Time.Now < startledUntil;

    /// <summary>Keeps the head down.</summary>
    public bool IsDucking => ducks && IsStartled;

    /// <summary>Gets up, even out of bed, and turns there for some seconds.</summary>
    public void Startle(Vector3 by, float seconds, bool ducks)
    {
        if (!IsStartled)
        {
            Wakeup(false);
            LookAt(by, true);
        }
        startledUntil = Math.Max(startledUntil, Time.Now + seconds);
        this.ducks = ducks;
    }
}
