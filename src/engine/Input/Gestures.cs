namespace Zelk.Engine;

/// <summary>Watches the touches for the gestures that the game asked for.</summary>
public sealed class Gestures : Service
{
    readonly List<Gesture> gestures = [];

    public static void Add(Gesture gesture) => App.Current.Get<Gestures>().gestures.Add(gesture);

    public static void Remove(Gesture gesture) => App.Current.Get<Gestures>().gestures.Remove(gesture);

    protected override void OnBegin() => App.Frame.Add(FramePhase.Input, Step);

    void Step()
    {
        var touches = App.Get<InputSource>().Touches;
        for (var i = 0; i < gestures.Count; i++)
            gestures[i].Step(touches, IsBlocked(gestures[i]));
    }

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
