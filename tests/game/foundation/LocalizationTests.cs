/*
 * Covers the static Localization class from the building of its tables to lookups. Tables come
 * either from WriteTable, which packs JSON into the binary form with TableBuilder, or from plain
 * sources under "Texts" that Localization packs itself. Either must be written before
 * Localization.Setup, which loads the language. As that state outlives a test, the constructor and
 * Dispose put the language, the override and the loaded table back.
 */
using System.Text;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

public sealed class LocalizationTests : IDisposable
{
    /// <summary>
    /// Made of awkward cases: keys with dots in them, an empty text, escapes, a character outside
    /// the basic plane, and a list long enough for an index of two digits. The object that follows
    /// the eleven texts in "lines" is found under index 0, as "menu.lines.0.in".
    /// </summary>
    const string Strings = """
        {
          "menu": { "start": "Start", "list.of": "With a dot", "empty": "", "lines": ["a","b","c","d","e","f","g","h","i","j","k", {"in": "group"}] },
          "menu.deep": { "er": "Dotted group" },
          "end": "ends in \\", "quote": "\"x\"\n", "star": "😀ж"
        }
        """;

    readonly TestApp test = new();

    public LocalizationTests()
    {
        Application.Language = "en";
        // A test before may have played a woman.
        Localization.EnableOverride(false);
    }

    public void Dispose()
    {
        // The table is replaced while the app that it was loaded from still exists.
        Localization.Setup("none", true);
        test.Dispose();
    }

    [Fact]
    public void Keys_find_their_texts_and_missing_ones_show_as_themselves()
    {
        WriteTable("en", Strings, """{"talk":{"hello":"Hello"}}""", """{"talk":{"hello":"Hello, woman"}}""");
        // An empty language lets Setup choose, and it arrives at the "en" set in the constructor.
        Localization.Setup("", true);
        Assert.Equal("en", Localization.Language);
        (string Key, string Text)[] cases =
        [
            ("Menu.START", "Start"), ("menu.star", "menu.star"), ("menu.list.of", "With a dot"), ("menu.deep.er", "Dotted group"),
            ("menu.empty", ""), ("menu.lines.0", "a"), ("menu.lines.2", "c"), ("menu.lines.10", "k"), ("menu.lines.0.in", "group"),
            ("end", "ends in \\"), ("quote", "\"x\"\n"), ("star", "😀ж"), ("Nothing.Here", "nothing.here"), ("", ""), (".", "."),
        ];
        // Lookups ignore case, and a missing key comes back in lower case. "menu.star" must miss
        // although it is the beginning of "menu.start".
        foreach (var (key, text) in cases)
            Assert.Equal(text, Localization.Localize(key));
        // An empty text is still an entry, whereas a group of entries is not one.
        Assert.True(Localization.HasKey("menu.empty"));
        Assert.False(Localization.HasKey("menu"));
        // The second argument is itself a key, not a ready text.
        Assert.Equal("Start", Localization.LocalizeOrDefault("no.such", "menu.start"));

        // Translate looks a key up only if the text begins with "#"; otherwise the text is
        // returned as it is. While the override is on, the third table given to WriteTable goes
        // before the second.
        Assert.Equal("Hello", Localization.Translate("#Talk.Hello"));
        Localization.EnableOverride(true);
        Assert.Equal("Hello, woman", Localization.Translate("#Talk.Hello"));
        Localization.EnableOverride(false);
        Assert.Equal("say #talk.hello", Localization.Translate("say #talk.hello"));
    }

    [Fact]
    public void A_damaged_table_is_logged_and_leaves_the_keys()
    {
        var whole = new TableBuilder().Pack(Strings, "{}", "{}").Write();
        // Cuts the table at 0, 7, 14 and so on, always short of its full length. Even a late cut
        // must lose every text, so a table is taken whole or not at all.
        for (var cut = 0; cut < whole.Length; cut += 7)
        {
            File(whole[..cut]);
            Localization.Setup("xx", true);
            Assert.Equal("menu.start", Localization.Localize("menu.start"));
        }
        Assert.NotEmpty(test.Errors);
        // The fixed seed makes a failure repeatable.
        var random = new Random(7);
        for (var i = 0; i < 300; i++)
        {
            var damaged = (byte[])whole.Clone();
            // The first four bytes are left alone. The XOR value runs from 1 to 255 and is never
            // 0, so the chosen byte really changes.
            damaged[random.Next(4, damaged.Length)] ^= (byte)random.Next(1, 256);
            File(damaged);
            Localization.Setup("xx", true);
            // Nothing is asserted, as a changed byte may still leave readable text; the lookup
            // only must not throw or hang.
            Localization.Localize("menu.lines.7");
        }

        // Puts new bytes under the same asset name. The loaded asset is released and dropped
        // first, or the next Setup could be served the former one. The function hides the File
        // class, hence the full name below.
        void File(byte[] bytes)
        {
            test.App.Assets.Release(test.App.Assets.Load<TextAsset>("Localization/xx"));
            test.App.Assets.DropUnused();
            test.Write("Localization/xx.json", "");
            System.IO.File.WriteAllBytes(Path.Combine(test.Folder, "Localization/xx.json"), bytes);
        }
    }

    [Fact]
    public void Text_sources_are_packed_and_fall_back_to_English_line_by_line()
    {
        test.Write("Texts/en/strings/item.json", """{"knife":{"short":"Knife","full":"It cuts."}}""");
        test.Write("Texts/ru/strings/item.json", """{"knife":{"short":"Нож"}}""");
        test.Write("Texts/en/strings/small.json", """{"fork":{"short":"Fork"},"spoon":{"short":"Spoon"}}""");
        test.Write("Texts/ru/strings/small.json", """{"fork":{"short":"Вилка"}}""");
        Localization.Setup("ru", true);
        // Entries of item.json are found under the name of their file, those of small.json without
        // it. The Russian source lacks "full", so that single line is English.
        Assert.Equal(("Нож", "It cuts."), (Localization.Localize("item.knife.short"), Localization.Localize("item.knife.full")));
        Assert.Equal(("Вилка", "Spoon"), (Localization.Localize("fork.short"), Localization.Localize("spoon.short")));
        Assert.Equal("ru-RU", Localization.CultureInfo!.Name);
    }

    /// <summary>
    /// Without a saved choice the machine's language is mapped to one on offer: Japanese and
    /// Ukrainian lead to Russian, German to English.
    /// </summary>
    [Theory]
    [InlineData("ja", "ru")]
    [InlineData("uk", "ru")]
    [InlineData("de", "en")]
    [InlineData("zh", "zh")]
    public void The_machine_decides_until_the_player_has_chosen(string machine, string language)
    {
        Application.Language = machine;
        Assert.Equal(language, Localization.GetDetectLanguage());
        Preferences.Set("Language", "pl");
        // The saved choice wins over every machine language. Voices follow their own mapping,
        // which gives Russian for Polish.
        Assert.Equal(("pl", "ru"), (Localization.GetDetectLanguage(), Localization.GetSupportVoiceLanguage()));
        Preferences.Delete("Language");
    }

    [Fact]
    public void Looking_a_text_up_again_allocates_nothing()
    {
        WriteTable("en", Strings, """{"a":"b"}""", "{}");
        Localization.Setup("en", true);
        // The measured lambda and Look capture nothing, so no closure adds to the count. The keys
        // include one with capitals and one that is missing, the cases where a new string would be
        // the easy answer.
        Assert.Equal(0, Garbage.Of(() =>
        {
            for (var i = 0; i < 1000; i++)
                Look();
        }));

        static void Look()
        {
            Localization.Localize("Menu.Start");
            Localization.Localize("no.such");
            Localization.Translate("#a");
        }
    }

    [Fact]
    public void The_builder_names_the_line_of_a_mistake()
    {
        // The 5 on the second line is no text, list or group.
        var error = Assert.Throws<FormatException>(() => new TableBuilder().Build("{\n\"a\": 5}"));
        Assert.Contains("Line 2", error.Message);
        // A single text of 65,536 characters is refused too.
        Assert.Throws<FormatException>(() => new TableBuilder().Build("{\"a\":\"" + new string('x', 65536) + "\"}"));
    }

    void WriteTable(string language, string strings, string texts, string over)
    {
        // File.WriteAllBytes creates no folders, so the file is first made through the test app
        // and then overwritten with the packed bytes.
        test.Write($"Localization/{language}.json", "");
        File.WriteAllBytes(Path.Combine(test.Folder, $"Localization/{language}.json"), new TableBuilder(new RepeatedTexts()).Pack(strings, texts, over).Write());
    }
}
