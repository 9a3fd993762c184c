/*
 * Fills the field with the name of a pressed key instead of typed characters. HandleKeys works
 * through the queued strokes; only when there are none does ReadShift ask the engine for the shift
 * keys directly.
 */
namespace Zelk;

/// <summary>Shows the name of the key that is pressed, to bind it.</summary>
public sealed class InputKeyCode : InputField
{
    protected override void HandleKeys(Queue<KeyStroke> queue)
    {
        if (queue.Count == 0)
        {
            ReadShift();
            return;
        }
        while (IsTyping && queue.TryDequeue(out var stroke))
        {
            if (stroke.Key == KeyCode.None)
                continue;
            // A stroke that Handle refuses ends the editing and leaves the text alone. Backspace
            // and Delete empty the text instead of giving their own names.
            if (Handle(stroke))
                Text = stroke.Key is KeyCode.Backspace or KeyCode.Delete ? "" : stroke.Key.ToString();
            else
                Deactivate();
        }
        if (IsTyping)
            SelectAll();
    }

    void ReadShift()
    {
        foreach (var shift in (ReadOnlySpan<KeyCode>)[KeyCode.LeftShift, KeyCode.RightShift])
            if (Engine.Input.Down(shift))
            {
                Text = shift.ToString();
                SelectAll();
            }
    }
}
