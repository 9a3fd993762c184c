/*
 * Passes keys, buttons and engine messages on to the console of the running game. Messages are
 * only queued when they are logged and reach the console in OnAfterStep, after at most one key has
 * been handled.
 */
using System.Collections.Concurrent;

namespace Zelk;

/// <summary>The keys of the console's window.</summary>
public sealed class ConsoleScript : Component
{
    /// <summary>The engine also logs from other threads.</summary>
    readonly ConcurrentQueue<LogEntry> heard = new();

    static Console Own => Game.World.console;

    public void TextChanged() => Own.TextChanged();

    public void Close()
    {
        // Toggle works both ways, so without this check a closed console would open.
        if (Own.IsActive)
            Own.Toggle();
    }

    // For buttons, where there are no such keys.
    public void Complete() => Own.NextCommand();

    public void Earlier() => Own.NextHistory();

    public void Enter() => Own.EnterPressed();

    protected override void OnCreate() => Log.Written += heard.Enqueue;

    protected override void OnStart()
    {
        // The handlers outlive this component, and registering again would stack a second one on
        // the word.
        if (!Console.CommandDelegate.ContainsKey("test"))
            Console.RegisterHandler("test", _ => "Command result");
    }

    /// <summary>
    /// Without this the log would go on filling the queue of a destroyed component.
    /// </summary>
    protected override void OnDestroy() => Log.Written -= heard.Enqueue;

    /// <summary>After the line has taken what was typed.</summary>
    protected override void OnAfterStep()
    {
        var canvas = Game.World.HUD.GetDebugCanvas;
        // A console whose canvas is gone or switched off closes itself, which also gives the
        // player's character its orders back.
        if (canvas == null || !canvas.Enabled || Engine.Input.Down(KeyCode.Escape))
            Close();
        else if (Engine.Input.Down(KeyCode.Tab))
            Own.NextCommand();
        else if (Engine.Input.Down(KeyCode.UpArrow))
            Own.NextHistory();
        else if (Engine.Input.Down(KeyCode.Return) || Engine.Input.Down(KeyCode.KeypadEnter))
            Own.EnterPressed();
        else if (Engine.Input.Down(KeyCode.PageDown))
            Own.PageDown();
        else if (Engine.Input.Down(KeyCode.PageUp))
            Own.PageUp();
        while (heard.TryDequeue(out var entry))
            Own.HandleLog(entry.Message, entry.Stack, entry.Kind);
    }
}
