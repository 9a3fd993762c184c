namespace Zelk;

/// <summary>The messages to the player, the newest last.</summary>
public sealed class GameLog : Component
{
    const int MostLines = 30;

    readonly List<string> lines = [];

    public IReadOnlyList<string> Lines => lines;

    public void Log(string log)
    {
        if (lines.Count > MostLines)
            lines.RemoveAt(0);
        lines.Add(log);
    }

    public void Clear() => lines.Clear();
}
