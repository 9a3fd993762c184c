/*
 * Offers the frame's touches to the registered gestures in the input phase. Add and Remove change
 * the running application's list, while Step walks over a copy of it. Before each gesture's turn
 * IsBlocked looks whether another one is in its way.
 */
namespace Zelk.Engine;

/// <summary>Watches the touches for the gestures that the game asked for.</summary>
public sealed class Gestures : Service
{
    readonly List<Gesture> gestures = [];
    readonly List<Gesture> walk = [];

    public static void Add(Gesture gesture) => App.Current.Get<Gestures>().gestures.Add(gesture);

    public static void Remove(Gesture gesture) => App.Current.Get<Gestures>().gestures.Remove(gesture);

    protected override void OnBegin() => App.Frame.Add(FramePhase.Input, Step);

    void Step()
    {
        var touches = App.Get<InputSource>().Touches;
        // Those that are told add and remove gestures.
        walk.Clear();
        walk.AddRange(gestures);
        // A gesture removed during this walk is skipped; one that is added waits for the next
        // frame.
        foreach (var gesture in walk)
            if (gestures.Contains(gesture))
                Step(gesture, touches);
    }

    void Step(Gesture gesture, IReadOnlyList<TouchPoint> touches)
    {
        try
        {
            gesture.Step(touches, IsBlocked(gesture));
        }
        catch (Exception e)
        {
            // The gestures after the one that threw still get their step.
            Log.Exception(e);
        }
    }

    /// <summary>
    /// Asked anew before each step, so what earlier gestures did in this walk already counts.
    /// </summary>
    bool IsBlocked(Gesture gesture)
    {
        if (gesture.TogetherWithAny)
            return false;
        foreach (var other in gestures)
            if (!ReferenceEquals(other, gesture) && other.IsUnderWay && !other.TogetherWithAny)
                return true;
        return false;
    }
}
