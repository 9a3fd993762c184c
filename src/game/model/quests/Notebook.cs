using JSon;

namespace Zelk;

/// <summary>Flags that the story sets and asks for: known recipes, places seen, encounters met.</summary>
public sealed class Notebook
{
    const string GameNote = "__GAME_";

    readonly List<string> notes = [];

    public bool HasNote(string key) => !string.IsNullOrEmpty(key) && notes.Contains(key.ToUpperInvariant());

    public void AddNote(string key)
    {
        if (string.IsNullOrEmpty(key) || HasNote(key))
            return;
        key = key.ToUpperInvariant();
        notes.Add(key);
        Game.World.analytics.CustomEvent("Note", key, "Added");
    }

    public void RemoveNote(string key)
    {
        if (!string.IsNullOrEmpty(key))
            notes.Remove(key.ToUpperInvariant());
    }

    /// <summary>Tells this game from all others, also of the same person.</summary>
    public void BeginGame() => AddNote(GameNote + Guid.NewGuid().ToString("N"));

    /// <summary>By the notes of a save; none for games that began before there was such a note.</summary>
    public static string? FindGame(JNode? node) =>
        node == null ? null : node.Childs.Select(x => x.AsString).LastOrDefault(x => x.StartsWith(GameNote, StringComparison.Ordinal));

    public void Serialize(JNode node)
    {
        foreach (var note in notes)
            node.Add(new JData(note));
    }

    public void Deserialize(JNode? node)
    {
        notes.Clear();
        if (node == null)
            return;
        foreach (var note in node.Childs)
            notes.Add(note.AsString.ToUpperInvariant());
    }
}
