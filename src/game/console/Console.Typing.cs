namespace Zelk;

/// <summary>Helps with typing: words are completed, and lines come back.</summary>
public sealed partial class Console
{
    /// <summary>All lines of this run, the oldest first.</summary>
    static readonly List<ConsoleCommand> _commandHistory = [];

    /// <summary>What the player typed, without what was completed.</summary>
    string _lastInputText = "";
    int _lastTabIdx;
    int _historyIdx;
    bool _ignoreChange;

    public void TextChanged()
    {
        if (_ignoreChange)
            return;
        _lastInputText = _input.Text;
        _lastTabIdx = 0;
    }

    /// <summary>Writes the next word that begins with what was typed.</summary>
    public void NextCommand()
    {
        var words = CommandDelegate.Keys.Concat(ConsoleVariables.Keys).Where(x => x.StartsWith(_lastInputText, StringComparison.OrdinalIgnoreCase)).ToArray();
        if (words.Length == 0)
            return;
        if (_lastTabIdx >= words.Length)
            _lastTabIdx = 0;
        _ignoreChange = true;
        Write(words[_lastTabIdx++] + " ");
        _ignoreChange = false;
    }

    /// <summary>Writes an earlier line, the newest first.</summary>
    public void NextHistory()
    {
        if (_commandHistory.Count == 0)
            return;
        _historyIdx %= _commandHistory.Count;
        Write(_commandHistory[^(++_historyIdx)].ToString());
    }

    void Write(string line)
    {
        _input.Text = line;
        // A button may have taken the keys from it.
        _input.Activate();
        _input.MoveToEnd();
    }
}
