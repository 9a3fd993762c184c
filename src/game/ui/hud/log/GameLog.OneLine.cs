/*
 * Shows a message, fades it and lets ShowNext take the next from _logQueue, until the queue is
 * empty and the line is hidden.
 */
namespace Zelk;

/// <summary>The shut log: one message at a time, the faster the more are waiting.</summary>
public sealed partial class GameLog
{
    public void ShowOneLineLog(string log)
    {
        _oneLineLog.Text = "• " + GameUtils.ToStyleText(log);
        _oneLineView.SceneObject.SetActive(true);
        _oneLineView.Alpha = 1;
        // Counts only those still waiting: with 4, both the fade and After get 0.35.
        var seconds = _logQueue.Count switch { > 5 => 0.25f, > 2 => 0.35f, > 0 => 0.7f, _ => 1.25f };
        _oneLineView.AlphaTo(0, seconds).After(seconds).Then(ShowNext);
    }

    void ShowNext()
    {
        if (_logQueue.TryDequeue(out var next))
            ShowOneLineLog(next);
        else
            HideOneLine();
    }

    void HideOneLine()
    {
        _logQueue.Clear();
        _oneLineView.SceneObject.SetActive(false);
    }
}
