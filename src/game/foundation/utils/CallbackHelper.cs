using Zelk.Engine;

namespace Zelk.Utils;

public static class CallbackHelper
{
    /// <summary>Calls unless there is no callback or its owner has been destroyed meanwhile.</summary>
    public static bool InvokeSafe<T>(Action<T>? callback, T value)
    {
        if (callback is null || callback.Target is EngineObject { IsDestroyed: true })
            return false;
        callback(value);
        return true;
    }
}
