namespace Zelk.Engine;

enum TriggerKind
{
    Enter,
    Stay,
    Exit,
}

/// <summary>One call to all components beside a volume.</summary>
readonly record struct TriggerCall(TriggerKind Kind, Volume Volume, Collider Other)
{
    public void Raise()
    {
        // An earlier call of the same step may have taken either of them away.
        if (Volume.Collider.IsDestroyed || Volume.Collider.SceneObject.IsGoing || (Kind != TriggerKind.Exit && !Volume.Greet(Other)))
            return;
        var listeners = Volume.Collider.SceneObject.Components;
        for (var i = 0; i < listeners.Count; i++)
            if (Kind == TriggerKind.Exit || listeners[i].IsActive)
                Tell(listeners[i]);
    }

    void Tell(Component listener)
    {
        try
        {
            if (Kind == TriggerKind.Enter)
                listener.OnTriggerEnter(Other);
            else if (Kind == TriggerKind.Stay)
                listener.OnTriggerStay(Other);
            else
                listener.OnTriggerExit(Other);
        }
        catch (Exception e)
        {
            Log.Exception(e, listener);
        }
    }
}
