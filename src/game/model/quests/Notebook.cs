using JSon;

namespace Zelk;

/// <summary>Flags that the story sets and asks for: known recipes, places seen, encounters met.</summary>
public sealed class Notebook
{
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
