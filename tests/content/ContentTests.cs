/*
 * Tries ContentCheck on the real content, which must be without problems, and on small folders
 * that each hold a known mistake. Those tests write their files to a temporary folder, run the
 * check, compare the messages and delete the folder even when the comparison fails. Such a folder
 * lacks much that a whole game has, so a test copies in what it needs or looks just at the reports
 * of one file. Two more tests read the lists of steps and parts that are made from the code and
 * the content.
 */
using Xunit;
using Zelk.Check;
using Zelk.Engine.Tests;

namespace Zelk.Content.Tests;

public sealed class ContentTests
{
    [Fact]
    public void Every_authored_file_can_be_used()
    {
        // On failure every problem is listed, not just the first.
        var problems = ContentCheck.Run(ProjectFolder.Content);
        Assert.True(problems.Count == 0, "\n" + string.Join("\n", problems));
    }

    /// <summary>
    /// Each text is the inside of state "a". It may close that state and open a second one, as the
    /// last case does to get a state that nothing leads to. An empty message means that the step is
    /// right: the first case leads back to itself, which is allowed.
    /// </summary>
    [Theory]
    [InlineData("""{ "class": "LogNode", "text": "Well", "child": ["a"] }""", "")]
    [InlineData("""{ "class": "LogNode", "txt": "Well" }""", "has no 'txt'")]
    [InlineData("""{ "class": "LogNode", "text": "#no.such.text" }""", "no text")]
    [InlineData("""{ "class": "LogNote" }""", "no kind of step")]
    [InlineData("""{ "class": "Item" }""", "no kind of step")]
    [InlineData("""{ "class": "DummyNode", "child": ["a", "c"] }""", "no state 'c'")]
    [InlineData("""{ "class": "CompareKeyValueNode", "opp": "Over" }""", "Over")]
    [InlineData("""{ "class": "WaitNode", "waitTime": "soon" }""", "'waitTime' is no number: 'soon'")]
    [InlineData("""{ "class": "AddKeyItemCountNode", "item": { "class": "Item", "proto": "Moon" } }""", "no Item called 'Moon'")]
    [InlineData("""{ "class": "PlayStateNode", "script": "Entities/Behavior/Moon" }""", "no script")]
    [InlineData("""{ "class": "DummyNode" }, "b": { "class": "DummyNode" }""", "nothing leads here")]
    public void A_wrong_step_of_a_script_is_named(string step, string message)
    {
        var folder = Directory.CreateTempSubdirectory("vessaro-content");
        try
        {
            // The step is put on the third line on purpose, as the line number is part of what the
            // test expects.
            File.WriteAllText(Path.Combine(folder.FullName, "Talk.json"), "{\n\"entry\": \"a\", \"states\": {\n\"a\": " + step + " } }");
            var found = ContentCheck.Run(folder.FullName);
            // Exactly one problem may be found. The message goes into a pattern as it stands, so a
            // new case with brackets or other special signs would have to escape them.
            if (message.Length == 0)
                Assert.Empty(found);
            else
                Assert.Matches(@"^Talk\.json\(3\): field '[ab]': .*" + message, Assert.Single(found).ToString());
        }
        finally
        {
            folder.Delete(true);
        }
    }

    /// <summary>
    /// Most names are one slip away from a name in the files that CheckList copies, and the report
    /// must offer the right one. Nothing there resembles 'Moon', so no suggestion follows.
    /// </summary>
    [Theory]
    [InlineData("""{ "class": "Character", "proto": "Mam" }""", "no Creature called 'Mam'; 'Man' is near")]
    [InlineData("""{ "class": "Character", "character": "Gaurd" }""", "no Character called 'Gaurd'; 'Guard' is near")]
    [InlineData("""{ "class": "Character", "fraction": "warden" }""", "no faction 'warden'; 'wardens' is near")]
    [InlineData("""{ "class": "Character", "behavior": "CampGuard" }""", "no script 'Entities/Behavior/CampGuard'; 'Camp_Guard' is near")]
    [InlineData("""{ "class": "Character", "item1": { "class": "Weapon", "proto": "Carabine" } }""", "no Weapon called 'Carabine'; 'Carbine' is near")]
    [InlineData("""{ "class": "Weapon", "ammo": { "proto": "Ammo_9m" } }""", "no Ammo called 'Ammo_9m'; 'Ammo_9mm' is near")]
    [InlineData("""{ "class": "Chest", "inventory": [{ "class": "Item", "proto": "Moon" }] }""", "no Item called 'Moon'")]
    [InlineData("""{ "class": "Charakter" }""", "no kind of thing called 'Charakter'; 'Character' is near")]
    public void A_wrong_name_in_a_list_of_people_and_things_is_named_beside_the_right_one(string record, string message)
    {
        // The copies lack what they name themselves.
        Assert.Equal($"Entities.json(2): field 'It': there is {message}", CheckList(record));
    }

    /// <summary>
    /// These are keys and values that are wrong in themselves rather than names of missing things.
    /// The first case is a sound record and must give nothing. The last needs the copied Carbine,
    /// because the limit of 30 comes from its own data.
    /// </summary>
    [Theory]
    [InlineData("""{ "class": "Chest", "lockLevel": 5, "active": false }""", "")]
    [InlineData("""{ "class": "Chest", "locklevel": 5 }""", "a Chest has no 'locklevel'; 'lockLevel' is near")]
    [InlineData("""{ "class": "Chest", "pin": "12a4" }""", "'pin' is no number: '12a4'")]
    [InlineData("""{ "class": "Chest", "lockType": "Elektronic" }""", "there is no lock 'Elektronic'; 'Electronic' is near")]
    [InlineData("""{ "class": "Item", "proto": "Rope", "count": "x" }""", "'count' is no number: 'x'")]
    [InlineData("""{ "class": "Character", "proto": "Man", "hair": "Fakon" }""", "there is no hair 'Fakon'; 'Facon' is near")]
    [InlineData("""{ "class": "Chest", "transform": { "pos": [5, "O", 5], "rot": [0, 90, 0] } }""", "'pos' takes three numbers")]
    [InlineData("""{ "class": "Chest", "transform": { "position": [5, 0, 5] } }""", "a place has no 'position', only pos, rot, scale")]
    [InlineData("""{ "class": "Weapon", "proto": "Carbine", "ammo": { "proto": "Ammo_9mm", "count": 99 } }""", "a Carbine holds 30 cartridges, not 99")]
    public void What_the_game_would_pass_over_in_such_a_list_is_named(string record, string message) =>
        Assert.Equal(message.Length == 0 ? "" : $"Entities.json(2): field 'It': {message}", CheckList(record));

    /// <summary>
    /// Checks a single record as the whole list of a small folder and gives back the problems, one
    /// to a line, or an empty string if there are none.
    /// </summary>
    static string CheckList(string record)
    {
        var folder = Directory.CreateTempSubdirectory("vessaro-content");
        try
        {
            // Real files, so that the right names exist and can be suggested. The settings at the
            // end are there for the factions.
            foreach (var name in (string[])["Entities/Creature/Man.asset", "Entities/Character/Guard.asset", "Entities/Weapon/Carbine.asset", "Entities/Ammo/Ammo_9mm.asset", "Entities/Item/Rope.asset", "Entities/Behavior/Camp_Guard.json", "RelationshipEditorSettings.asset"])
            {
                var copy = Path.Combine(folder.FullName, name);
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                File.Copy(Path.Combine(ProjectFolder.Content, name), copy);
            }
            File.WriteAllText(Path.Combine(folder.FullName, "Entities.json"), "[\n" + record.Insert(1, " \"name\": \"It\",") + "\n]");
            // Other files in the folder may have problems of their own, which don't matter here.
            return string.Join("\n", ContentCheck.Run(folder.FullName).Where(x => x.File == "Entities.json"));
        }
        finally
        {
            folder.Delete(true);
        }
    }

    /// <summary>
    /// Follows where a script can lead, rather than what a single step says. As above, the text may
    /// close state "a" and add others. In the third case an answer exists but stands behind a
    /// condition, so the player may be left without one; the end can still be reached, and a single
    /// message is due.
    /// </summary>
    [Theory]
    [InlineData("""{ "class": "DialogPhraseNode", "child": ["b"] }, "b": { "class": "DialogAnswerNode", "child": ["c"] }, "c": { "class": "DialogEndNode" }""", "")]
    [InlineData("""{ "class": "DialogPhraseNode" }""", "may leave the player without an answer", "from here nothing ends the talk")]
    [InlineData("""{ "class": "DialogPhraseNode", "child": ["b"] }, "b": { "class": "HasKeywordNode", "child": ["c"] }, "c": { "class": "DialogAnswerNode", "child": ["d"] }, "d": { "class": "DialogEndNode" }""", "may leave the player without an answer")]
    [InlineData("""{ "class": "DialogPhraseNode", "child": ["b"] }, "b": { "class": "DialogAnswerNode" }""", "may lead nowhere, and the window stays open", "from here nothing ends the talk")]
    [InlineData("""{ "class": "QuestBeginNode", "quest_key": "moon" }""", "the quest 'moon' has no end: nothing finishes or resets it", "there is no text 'quests.moon'")]
    [InlineData("""{ "class": "NotebookHasNoteNode", "note_key": "moon" }""", "nothing writes the note 'moon'")]
    [InlineData("""{ "class": "HandItemNode", "item": { "class": "Item", "proto": "Rope" } }""", "nobody has 'Rope', and it lies nowhere")]
    public void What_cannot_go_on_is_named(string states, params string[] messages)
    {
        var folder = Directory.CreateTempSubdirectory("vessaro-content");
        try
        {
            // With the rope in the folder its name is known, and what remains to report is that
            // nobody has it.
            Directory.CreateDirectory(Path.Combine(folder.FullName, "Entities/Item"));
            File.Copy(Path.Combine(ProjectFolder.Content, "Entities/Item/Rope.asset"), Path.Combine(folder.FullName, "Entities/Item/Rope.asset"));
            File.WriteAllText(Path.Combine(folder.FullName, "Talk.json"), "{ \"entry\": \"a\", \"states\": { \"a\": " + states + " } }");
            // Both sides are sorted, so the order of the reports is free, but their number must
            // agree. The empty message is dropped and then stands for no problems.
            Assert.Equal(messages.Where(x => x.Length > 0).Order(), ContentCheck.Run(folder.FullName).Where(x => x.File == "Talk.json").Select(x => x.Message).Order());
        }
        finally
        {
            folder.Delete(true);
        }
    }

    /// <summary>
    /// The quest begins and ends in the talk of Keeper alone. With a second end in another script
    /// nothing is wrong; without it the quest could never end once Keeper is dead.
    /// </summary>
    [Theory]
    [InlineData("""{ "class": "QuestDoneNode", "quest_key": "tap" }""", "")]
    [InlineData("""{ "class": "DummyNode" }""", "if Keeper dies, nothing ends 'tap'")]
    public void A_quest_that_dies_with_somebody_is_named(string elsewhere, string message)
    {
        var folder = Directory.CreateTempSubdirectory("vessaro-content");
        try
        {
            foreach (var inner in (string[])["Entities/Character", "Entities/Dialog"])
                Directory.CreateDirectory(Path.Combine(folder.FullName, inner));
            // This link from the character to the dialog is what ties the quest to the life of
            // Keeper.
            File.WriteAllText(Path.Combine(folder.FullName, "Entities/Character/Keeper.asset"), """{ "type": "CharacterProto", "dialog": "Entities/Dialog/Keeper" }""");
            // The quest does end within this talk, so the report can't be about a quest without
            // any end.
            File.WriteAllText(Path.Combine(folder.FullName, "Entities/Dialog/Keeper.json"), """
                { "entry": "a", "states": { "a": { "class": "QuestBeginNode", "quest_key": "tap", "child": ["b"] }, "b": { "class": "DummyNode", "child": ["c"] }, "c": { "class": "QuestDoneNode", "quest_key": "tap" } } }
                """);
            // Stands apart from the dialog and belongs to nobody, so it still works after Keeper's
            // death.
            File.WriteAllText(Path.Combine(folder.FullName, "Watch.json"), "{ \"entry\": \"a\", \"states\": { \"a\": " + elsewhere + " } }");
            // The text of the quest is elsewhere.
            Assert.Equal(message, string.Concat(ContentCheck.Run(folder.FullName).Where(x => x.File.EndsWith("Keeper.json") && !x.Message.Contains("no text")).Select(x => x.Message)));
        }
        finally
        {
            folder.Delete(true);
        }
    }

    [Fact]
    public void A_clip_that_nobody_ever_sees_is_named()
    {
        var folder = Directory.CreateTempSubdirectory("vessaro-content");
        try
        {
            // The trigger of a clip is the name of a note, and no script in this folder writes it.
            File.WriteAllText(Path.Combine(folder.FullName, "Film.template"), """{ "VideoScenario": { "clips": [ { "trigger": "moon" } ] } }""");
            Assert.Contains("Film.template(1): field 'trigger': nothing writes the note 'moon'", ContentCheck.Run(folder.FullName).Select(x => x.ToString()));
        }
        finally
        {
            folder.Delete(true);
        }
    }

    /// <summary>
    /// Builds a small folder in which good and bad entries stand side by side, and expects the full
    /// list of reports. Anything reported beyond that list fails the test just as a missing report
    /// does.
    /// </summary>
    [Fact]
    public void A_text_that_is_missing_is_named()
    {
        var folder = Directory.CreateTempSubdirectory("vessaro-content");
        try
        {
            Write("Lamp.template", """
                {
                  "children": [{ "LocalizedText": { "locText": "lamp.on" } }, { "LocalizedText": { "locText": "lamp.of" } }]
                }
                """);
            Write("Entities/Item/Cord.asset", """{ "type": "ItemProto", "localization": "items.cord" }""");
            Write("Entities/Weapon/Lamp.asset", """{ "type": "WeaponProto" }""");
            // Lacks both a map and a text for its place, and so gives two reports.
            Write("Levels/Attic/Level.template", """{ "name": "Level" }""");
            // Neither text has a Russian one, yet just "on" is reported: "60" has nothing to
            // translate.
            Write("Texts/en/strings/lamp.json", """{ "on": "On", "watt": "60" }""");
            // Here the group is named inside the file and not by it. Its "cord.cut" is matched by
            // the "cut" in the Russian cord.json, while "tied" has nothing to match it.
            Write("Texts/en/strings/small.json", """{ "cord": { "cut": "Cut", "tied": "Tied" } }""");
            Write("Texts/ru/strings/cord.json", """{ "cut": "Перерезан" }""");
            // Anton is also a character with a name of his own, so a random passer-by could be
            // called the same. Bram is nobody else and passes.
            Write("Texts/en/strings/names.json", """{ "male": ["Bram", "Anton"] }""");
            Write("Texts/en/strings/character.json", """{ "anton": { "full": "Anton" } }""");
            Write("Texts/ru/strings/character.json", """{ "anton": { "full": "Антон" } }""");
            // Has to be kept in ordinal order, because the reports are sorted that way before they
            // are compared.
            string[] expected =
            [
                "Entities/Item/Cord.asset(1): field 'localization': there is no text 'items.cord'",
                "Entities/Item/Cord.asset(1): nobody has 'Cord'",
                "Entities/Weapon/Lamp.asset(1): nobody has 'Lamp'",
                "Entities/Weapon/Lamp.asset(1): there is no text 'weapon.Lamp.short'",
                "Lamp.template(2): field 'locText': there is no text 'lamp.of'",
                "Levels/Attic/Level.template(1): there is no map of 'Attic'; tools/maps draws it",
                "Levels/Attic/Level.template(1): there is no text 'location.attic'",
                "Texts/en/strings/lamp.json(1): field 'lamp.on': has no Russian in Texts/ru/",
                "Texts/en/strings/names.json(1): field 'male': players meet somebody called 'Anton'",
                "Texts/en/strings/small.json(1): field 'cord.tied': has no Russian in Texts/ru/",
            ];
            Assert.Equal(expected, ContentCheck.Run(folder.FullName).Select(x => x.ToString()).Order(StringComparer.Ordinal));
        }
        finally
        {
            folder.Delete(true);
        }

        // Makes the folders on the way to the file too, so a test can name any path.
        void Write(string file, string text)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder.FullName, file))!);
            File.WriteAllText(Path.Combine(folder.FullName, file), text);
        }
    }

    [Fact]
    public void The_index_of_steps_has_purpose_and_keys()
    {
        var steps = StepIndex.Lines(ProjectFolder.Content, "").ToArray();
        // A rough lower bound, to notice if the search for steps finds hardly any. It need not
        // follow each new step.
        Assert.True(steps.Length > 300, $"only {steps.Length} steps");
        // The first line gives the purpose and the second the keys, with a default value where
        // there is one.
        Assert.Contains("CharacterDamageNode: Somebody loses hit points.\n    objectName, damage = 0", steps);
    }

    [Fact]
    public void The_index_of_parts_tells_which_no_template_uses()
    {
        var parts = PartIndex.Lines(ProjectFolder.Content, "").ToArray();
        Assert.Contains("Flicker: Makes the light beside it burn like a flame.", parts);
        // The remark in brackets is added for parts that no template uses; Flicker above has none
        // and so must be in use.
        Assert.Contains("TestCharacterRot: Turns a character round and round, to see how it moves its feet. (in no template yet)", parts);
    }

    /// <summary>
    /// Three kinds of damage at once: a value of the wrong type, a sound file without sound, and
    /// JSON that can't be read. One bad file must not keep the others from being reported.
    /// </summary>
    [Fact]
    public void A_damaged_file_is_named_with_line_and_field()
    {
        var folder = Directory.CreateTempSubdirectory("vessaro-content");
        try
        {
            // The wrong value is on the second line, which the report has to name.
            File.WriteAllText(Path.Combine(folder.FullName, "Lamp.template"), "{\n  \"Light\": { \"intensity\": \"bright\" }\n}");
            File.WriteAllText(Path.Combine(folder.FullName, "Broken.ogg"), "no sound");
            File.WriteAllText(Path.Combine(folder.FullName, "list.json"), "{ \"a\": }");
            // In ordinal order capitals come before small letters, so the files stand as Broken,
            // Lamp and list, and the places below can be fixed.
            var found = ContentCheck.Run(folder.FullName).Select(x => x.ToString()).Order(StringComparer.Ordinal).ToArray();
            Assert.Equal(3, found.Length);
            Assert.StartsWith("Broken.ogg(1)", found[0]);
            Assert.StartsWith("Lamp.template(2): field 'intensity'", found[1]);
            Assert.StartsWith("list.json(1)", found[2]);
        }
        finally
        {
            folder.Delete(true);
        }
    }
}
