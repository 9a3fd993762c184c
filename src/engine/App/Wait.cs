/*
 * Describes one pause as an unchanging value: Routine takes Deadline when the wait begins, keeps
 * the result itself and passes it to IsOver in later checks.
 */
namespace Zelk.Engine;

/// <summary>What a routine waits for before it goes on.</summary>
public readonly struct Wait
{
    readonly Func<bool>? until;
    readonly double seconds;
    readonly Kind kind;

    Wait(Kind kind, double seconds = 0, Func<bool>? until = null) => (this.kind, this.seconds, this.until) = (kind, seconds, until);

    enum Kind
    {
        /// <summary>
        /// Must stay first: Wait.NextFrame is the default value, whose kind is 0.
        /// </summary>
        NextFrame,
        FrameEnd,
        Game,
        Real,
        Until,
    }

    public static Wait NextFrame => default;

    /// <summary>After drawing, before the frame's destructions.</summary>
    public static Wait FrameEnd => new(Kind.FrameEnd);

    internal bool WantsFrameEnd => kind == Kind.FrameEnd;

    public static Wait Seconds(double seconds) => new(Kind.Game, seconds);

    /// <summary>Goes on while the game is paused.</summary>
    public static Wait RealSeconds(double seconds) => new(Kind.Real, seconds);

    public static Wait Until(Func<bool> condition) => new(Kind.Until, 0, condition);

    public static Wait For(Routine? other) => Until(() => other is null || other.Ended);

    /// <summary>
    /// With Now at 12, Seconds(1.5) gives 13.5; kinds without a time ignore the result.
    /// </summary>
    internal double Deadline(Clock clock) => (kind == Kind.Game ? clock.Now : clock.RealNow) + seconds;

    /// <summary>
    /// NextFrame and FrameEnd are over at once here; Routine.GoOn does the holding back, by frame
    /// number.
    /// </summary>
    internal bool IsOver(Clock clock, double deadline) => kind switch
    {
        Kind.Game => clock.Now >= deadline,
        Kind.Real => clock.RealNow >= deadline,
        Kind.Until => until!(),
        _ => true,
    };
}
