using System.Text;

namespace Zelk;

/// <summary>What was typed and answered, and the part of it that is shown.</summary>
sealed class ConsoleLog
{
    readonly List<string> _logText = [];
    int _historyLogIdx;

    public IReadOnlyList<string> Lines => _logText;

    int LastPage => Math.Max(0, _logText.Count - Console.MAX_VISIBLE_LOG_SIZE);

    /// <summary>Each line of the text by itself. The newest are shown then.</summary>
    public void Add(string str)
    {
        foreach (var line in str.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            _logText.Add(line);
        if (_logText.Count > Console.MAX_LOG_SIZE)
            _logText.RemoveRange(0, _logText.Count - Console.MAX_LOG_SIZE);
        _historyLogIdx = LastPage;
    }

    /// <summary>False at an end of the log.</summary>
    public bool Page(int lines)
    {
        var next = Math.Clamp(_historyLogIdx + lines, 0, LastPage);
        if (next == _historyLogIdx)
            return false;
        _historyLogIdx = next;
        return true;
    }

    /// <summary>Marks at the first and the last line tell whether more is hidden there.</summary>
    public string Show()
    {
        var text = new StringBuilder();
        var last = _historyLogIdx + Console.MAX_VISIBLE_LOG_SIZE - 1;
        for (var i = _historyLogIdx; i <= last && i < _logText.Count; i++)
        {
            var mark = LastPage == 0 ? ""
                : i == _historyLogIdx ? i > 0 ? "[^]" : "[=]"
                : i == last ? i < _logText.Count - 1 ? "[v]" : "[=]"
                : "| |";
            text.Append('\n').Append(mark).Append(_logText[i]);
        }
        return text.ToString();
    }
}
