/*
 * Creates or reuses gestures that callers hold in their own fields, and runs one shared tap
 * gesture. AddTapListener makes the shared one when there is none or App.Current has changed. Its
 * taps go to Offer, which asks the listeners in list order until one returns true. Both factories
 * end in Prepare, which registers the gesture with Gestures on request.
 */
namespace Zelk.UI.Utils;

/// <summary>Makes gestures when they are first needed, and offers each tap on the screen to one listener after the other.</summary>
public static class GesturesHelper
{
    /// <summary>
    /// The order is the priority, index 0 being asked first. The list survives ResubscribeGestures,
    /// so listeners need not sign up again.
    /// </summary>
    static readonly List<TapGestureDelegate> _delegates = [];

    static TapGesture? _tapGesture;

    /// <summary>The application whose touches the shared gesture follows.</summary>
    static App? host;

    /// <summary>True keeps the tap from all later listeners.</summary>
    public delegate bool TapGestureDelegate(Gesture gesture);

    /// <summary>
    /// A reused gesture keeps its first callback. With force a new object replaces the field but
    /// the old one stays registered, so call ResetGesture first, as ResubscribeGestures does.
    /// </summary>
    public static LongPressGesture CreateLongPressGestureIfNull(ref LongPressGesture? gesture, Action<Gesture> callack, Gesture? gestureToFail, bool subscribe, bool force)
    {
        if (force || gesture is null)
            gesture = new LongPressGesture { Updated = callack };
        return Prepare(gesture, gestureToFail, subscribe);
    }

    public static TapGesture CreateTapGestureIfNull(ref TapGesture? gesture, Action<Gesture> callack, int numbrerOfTaps, Gesture? gestureToFail, bool subscribe, bool force)
    {
        if (force || gesture is null)
            gesture = new TapGesture { Updated = callack };
        // Set on reused gestures too, so the count may differ from call to call.
        gesture.Taps = numbrerOfTaps;
        return Prepare(gesture, gestureToFail, subscribe);
    }

    /// <summary>
    /// The caller's field stays set, so a later factory call without force registers the same
    /// object again.
    /// </summary>
    public static void ResetGesture(Gesture? gesture, bool fullReset)
    {
        if (gesture is null)
            return;
        Gestures.Remove(gesture);
        if (fullReset)
            gesture.Reset();
    }

    public static void AddTapListener(TapGestureDelegate listener, bool addToTop)
    {
        if (_tapGesture is null || host != App.Current)
            ResubscribeGestures();
        // A listener that is already in the list keeps its place, whatever addToTop says.
        if (!_delegates.Contains(listener))
            _delegates.Insert(addToTop ? 0 : _delegates.Count, listener);
    }

    public static void RemoveTapListener(TapGestureDelegate listener) => _delegates.Remove(listener);

    public static void ResubscribeGestures()
    {
        ResetGesture(_tapGesture, false);
        host = App.Current;
        CreateTapGestureIfNull(ref _tapGesture, Offer, 1, null, subscribe: true, force: true).TogetherWithAny = true;
    }

    static T Prepare<T>(T gesture, Gesture? gestureToFail, bool subscribe) where T : Gesture
    {
        // Null leaves a reused gesture's earlier condition in place.
        if (gestureToFail is not null)
            gesture.MustFailFirst = gestureToFail;
        if (subscribe)
            Gestures.Add(gesture);
        return gesture;
    }

    static void Offer(Gesture gesture)
    {
        // Listeners come and go while they are asked.
        foreach (var listener in _delegates.ToArray())
        {
            // Caught for each listener, so one that throws counts as not having taken the tap and
            // the next is still asked.
            try
            {
                if (listener(gesture))
                    return;
            }
            catch (Exception e)
            {
                Log.Error("Exception during TapGesture update" + e);
            }
        }
    }
}
