/*
 * Changes and queries notes, quests and faction relations, and starts dialogs. Note and quest
 * commands go through Key, which acts, or Ask, which answers; both turn the first argument into
 * upper case and do nothing without one. PlayDialog finds the script, parses it, finds the partner
 * and the node, and plays it, returning a message at the first step that fails.
 */
using System.Globalization;
using JSon;

namespace Zelk;

/// <summary>What the console does to notes, quests, talks and factions.</summary>
static class StoryCommands
{
    static Game Game => Game.World;

    public static string? AddNote(ConsoleCommand command) => Key(command, Game.notebook.AddNote);

    public static string? RemoveNote(ConsoleCommand command) => Key(command, Game.notebook.RemoveNote);

    public static string? AddQuest(ConsoleCommand command) => Key(command, Game.quest.StartQuest);

    /// <summary>
    /// The quest is started before it is completed, so the command can also be used on one that was
    /// not begun.
    /// </summary>
    public static string? DoneQuest(ConsoleCommand command) => Key(command, key =>
    {
        Game.quest.StartQuest(key);
        Game.quest.TryCompleteQuest(key);
    });

    public static string? HasNote(ConsoleCommand command) => Ask(command, key => Game.notebook.HasNote(key) ? "YES" : "NO");

    /// <summary>
    /// Every status other than Active and Done is told as "NO".
    /// </summary>
    public static string? StatusQuest(ConsoleCommand command) => Ask(command, key => Game.quest.GetStatus(key) switch
    {
        Quest.Status.Active => "ACTIVE",
        Quest.Status.Done => "DONE",
        _ => "NO",
    });

    public static string? SetFractionRelationship(ConsoleCommand command)
    {
        // Needs two names and a whole number. The names are passed as typed, not in upper case as
        // keys are. The number is parsed before Set is called, so a bad one changes nothing.
        Game.relationship.Set(command.args[0], command.args[1], int.Parse(command.args[2], CultureInfo.InvariantCulture));
        return null;
    }

    public static string? StopStates(ConsoleCommand command)
    {
        Game.StopStates();
        return null;
    }

    /// <summary>Plays a talk, from its beginning or from the middle.</summary>
    public static string? PlayDialog(ConsoleCommand command)
    {
        if (command.args.Length == 0)
            return "Usage example:<color=green> PlayDialog dialog_name [None|dialog_owner_name] [id_node]</color> Example: PlayDialog Baza_Dynia Baza_Dynia 871e0451-4c08-46bd-86e2-3297aa9e3147";
        var (name, owner) = (command.args[0], command.GetStringValue(1));
        // Dialog is searched first, and Interactive only if that gives no text; a name found in
        // both plays the one from Dialog.
        if ((Load("Entities/Dialog/" + name) ?? Load("Entities/Interactive/" + name)) is not { } text)
            return $"Wrong dialog \"{name}\" name";
        var document = JParser.Parse(text);
        if (document == null)
            return $"Dialog \"{name}\" data parse error";
        // These words stand for no particular owner, and the object named "Player" is then the
        // partner.
        if (owner is "" or "None" or "none" or "Null" or "null")
            owner = "Player";
        var partner = GameUtils.FindHierarchicalObject(owner);
        if (partner == null)
            return $"Dialog owner \"{owner}\" was not found";
        // A start from the middle needs exactly three arguments, so the owner can't be left out;
        // "None" fills its place.
        var fromMiddle = command.args.Length == 3;
        var id = fromMiddle ? command.args[2] : "";
        if (FindNode(document, id) is not { } node)
            return $"Wrong node \"{(fromMiddle ? id : "entry")}\" id";
        if (fromMiddle)
        {
            // A node from the middle is given its partner and hung under a new begin node, so that
            // PlayState has a beginning to start from.
            var inner = node;
            inner.InitState(partner);
            node = new DialogBeginNode();
            node.AddSubState(0, inner);
        }
        Game.PlayState(node, partner, false);
        return null;
    }

    static StateNode? FindNode(JNode document, string id)
    {
        try
        {
            // An unknown id shows itself as a KeyNotFoundException, which becomes null so that
            // PlayDialog can answer with a message. Other exceptions pass through.
            return StateNode.LoadSequence(document, id);
        }
        catch (KeyNotFoundException)
        {
            return null;
        }
    }

    /// <summary>
    /// Null for a missing asset is what lets PlayDialog fall back to the second folder with "??".
    /// </summary>
    static string? Load(string path) => ResourceManager.Load<TextAsset>(path, ResourceManager.EXT_SCRIPT).Exists(out var found) ? found.Text : null;

    static string? Key(ConsoleCommand command, Action<string> act)
    {
        // "baza" is passed on as "BAZA". Without an argument nothing happens and no usage is
        // shown.
        if (command.args.Length > 0)
            act(command.args[0].ToUpperInvariant());
        return null;
    }

    /// <summary>
    /// The "is var key" test matches anything and serves to name the upper-case key, which is used
    /// twice: asking HasNote for "baza" can give "BAZA: YES".
    /// </summary>
    static string? Ask(ConsoleCommand command, Func<string, string> answer) =>
        command.args.Length == 0 ? null : command.args[0].ToUpperInvariant() is var key ? $"{key}: {answer(key)}" : null;
}
