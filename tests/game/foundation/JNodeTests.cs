/*
 * Pins down how the JSON tree behaves at its edges: reading and writing through missing children,
 * indexes out of range, conversion of scalars, order of keys, and what the parser lets pass or
 * refuses. Trees are built by hand or by JNode.Parse and mostly compared through ToString, whose
 * compact form writes every scalar as a quoted string. Saved games depend on several of these
 * habits, so an expected text here is a format to keep.
 */
using JSon;
using Xunit;

namespace Zelk.Tests;

public sealed class JNodeTests
{
    [Fact]
    public void A_missing_child_equals_null_until_something_is_written_through_it()
    {
        var root = new JObject();
        // The indexer hands back a node that compares equal to null, not a real null, so members
        // can be called on it. Neither this nor AsString adds "s" to the root.
        Assert.True(root["s"] == null);
        Assert.Equal("", root["s"].AsString);
        Assert.True(root["s"] == null);
        // Reading a number, unlike reading a string, does write through: "n" exists afterwards
        // with the value "0".
        Assert.Equal(0, root["n"].AsInt);
        Assert.Equal("0", root["n"].Value);
        // The first use decides what a missing child becomes: a string key makes an object, Add or
        // a number makes an array.
        root["a"]["b"].AsInt = 5;
        root["list"].Add("x");
        root["places"][0].AsInt = 3;
        Assert.Equal("""{"n":"0", "a":{"b":"5"}, "list":[ "x" ], "places":[ "3" ]}""", root.ToString());
        Assert.True(root["a"]["b"]["deeper"] == null);
        // Index 9 lies past the end and reads as 0 without adding anything, so the count stays at
        // n, a, list and places.
        Assert.Equal(0, root[9].AsInt);
        Assert.Equal(4, root.Count);
    }

    [Fact]
    public void Places_outside_a_container_do_no_harm()
    {
        var list = (JArray)JNode.Parse("[a,b]")!;
        // Writing past the end appends: "c" lands at index 2, with no gap before it.
        list[5] = "c";
        Assert.True(list[-1] == null && list.Remove(9) == null);
        Assert.Equal("""[ "a", "b", "c" ]""", list.ToString());
        var root = (JObject)JNode.Parse("{a:1}")!;
        // Removing by node does not go by equal text: "a" holds "1" as well, yet stays.
        Assert.True(root.Remove((JNode)"1") == null && root.Remove("b") == null && root[3] == null);
        // A child added with no key or an empty one does not replace another such child; both are
        // reached by index.
        root.Add("x");
        root.Add("", "y");
        Assert.Equal((3, "x", "y"), (root.Count, root[1].Value, root[2].Value));
        // Names of enum values are trimmed but must match in case, so "luck" throws.
        Assert.Equal(Modifier.ModifyType.Luck, new JData(" Luck ").AsEnum<Modifier.ModifyType>());
        Assert.Throws<ArgumentException>(() => new JData("luck").AsEnum<Modifier.ModifyType>());
        Assert.Throws<InvalidOperationException>(() =>
        {
            foreach (var (key, _) in root)
                root.Remove(key);
        });
    }

    [Fact]
    public void Files_are_read_from_where_they_were_written()
    {
        using var test = new Engine.Tests.TestApp();
        // A path relative to the current directory, into a folder "deep" that the test does not
        // create itself.
        var name = Path.GetRelativePath(Directory.GetCurrentDirectory(), Path.Combine(test.Folder, "deep/save.dat"));
        JNode.Parse("{a:ж}")!.SaveToFileText(name, true);
        Assert.Equal("""{"a":"ж"}""", JParser.ParseFromFile(name)!.ToString());
        // The very first byte is the brace, so the text is saved without a byte order mark.
        Assert.Equal((byte)'{', File.ReadAllBytes(name)[0]);
        Assert.Throws<FileNotFoundException>(() => JParser.ParseFromFile(name + "x"));
    }

    /// <summary>
    /// AsInt takes whole numbers only, so "1.5" gives 0, while AsDouble also accepts group commas.
    /// Overflow and NaN read as 0. AsBool is false just for an empty text or "false" after
    /// trimming; "0" is true.
    /// </summary>
    [Theory]
    [InlineData("1.5", 0, 1.5, true)]
    [InlineData(" 42 ", 42, 42, true)]
    [InlineData("1,000.5", 0, 1000.5, true)]
    [InlineData("0", 0, 0, true)]
    [InlineData(" false ", 0, 0, false)]
    [InlineData("", 0, 0, false)]
    [InlineData("1e999", 0, 0, true)]
    [InlineData("NaN", 0, 0, true)]
    public void Scalars_convert_when_read(string text, int whole, double real, bool flag)
    {
        var data = new JData(text);
        Assert.Equal((whole, real, flag), (data.AsInt, data.AsDouble, data.AsBool));
    }

    [Theory]
    [InlineData(0.5f, "0.5")]
    [InlineData(0.00001f, "1E-05")]
    [InlineData(12345678f, "1.234568E+07")]
    [InlineData(0.1f, "0.1")]
    public void Floats_are_written_with_seven_digits(float value, string text) => Assert.Equal(text, new JData(value).Value);

    [Fact]
    public void Order_survives_removals_as_saves_expect()
    {
        var root = (JObject)JNode.Parse("{a:1,b:2,c:3}")!;
        root.Remove("b");
        // A new key takes the place freed by the last removal, so "d" stands where "b" was.
        root["d"] = "4";
        Assert.Equal("a d c", string.Join(" ", Keys(root)));
        for (var i = 0; i < 30; i++)
            root["k" + i] = "x";
        // Places 0 ("a") and 8 ("k5") are freed in this order, and "new" takes the latter. As
        // place 0 is now skipped, it is seen at index 7, after d, c and k0 to k4.
        root.Remove("a");
        root.Remove("k5");
        root["new"] = "y";
        Assert.Equal("d", Keys(root)[0]);
        Assert.Equal("new", Keys(root)[7]);
        Assert.Equal("y", root["new"].Value);

        static List<string> Keys(JObject from)
        {
            var keys = new List<string>();
            foreach (var (key, _) in from)
                keys.Add(key);
            return keys;
        }
    }

    /// <summary>
    /// A repeated key keeps its first place and its last value; entries with an empty key or value
    /// are dropped. A key is trimmed only in the entry just before the closing brace, as the two
    /// rows with " a " show. A raw line break inside quotes vanishes, "1 2" runs together to "12",
    /// and a brace may close a list. A lone scalar gives null.
    /// </summary>
    [Theory]
    [InlineData("""{"n":5, "b":true, "v":null}""", """{"n":"5", "b":"true", "v":"null"}""")]
    [InlineData("""{"a":1,"b":2,"a":3}""", """{"a":"3", "b":"2"}""")]
    [InlineData("""{"e":"", "k":, "":"x", "s":" "}""", """{"s":" "}""")]
    [InlineData("""{" a ":"1"}""", """{"a":"1"}""")]
    [InlineData("""{" a ":"1", "b":"2"}""", """{" a ":"1", "b":"2"}""")]
    [InlineData("""{"t":"\u0416\"\\\n"}""", """{"t":"Ж\"\\\n"}""")]
    [InlineData("{\"t\":\"a\nb\", \"l\":[1 2,[],x}}", """{"t":"ab", "l":[ "12", [  ], "x" ]}""")]
    [InlineData("\"scalar\"", null)]
    public void The_parser_forgives_as_it_always_did(string text, string? expected)
    {
        var root = JNode.Parse(text);
        Assert.Equal(expected, root == null ? null : root.ToString());
    }

    /// <summary>
    /// Unlike the slips above, these throw and give no tree at all.
    /// </summary>
    [Theory]
    [InlineData("}", "Too many closing brackets")]
    [InlineData("""{"a":"x}""", "Quotation marks")]
    [InlineData("""{"a":"\u00g1"}""", "hexadecimal")]
    public void Some_faults_end_the_parse(string text, string message) =>
        Assert.Contains(message, Assert.Throws<FormatException>(() => JNode.Parse(text)).Message);

    [Fact]
    public void The_indented_form_reads_back()
    {
        var root = JNode.Parse("{a:{b:[1,2]},c:{}}")!;
        // The argument is the prefix of the outermost level; each level below adds three spaces.
        Assert.Equal("{ \n   \"a\" : { \n      \"b\" : [ \n         \"1\", \n         \"2\"\n      ]\n   }, \n   \"c\" : { \n   }\n}", root.ToString(""));
        Assert.Equal(root.ToString(), JNode.Parse(root.ToString(""))!.ToString());
    }
}
