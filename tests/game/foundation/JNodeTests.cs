using JSon;
using Xunit;

namespace Zelk.Tests;

public sealed class JNodeTests
{
    [Fact]
    public void A_missing_child_equals_null_until_something_is_written_through_it()
    {
        var root = new JObject();
        Assert.True(root["s"] == null);
        Assert.Equal("", root["s"].AsString);
        Assert.True(root["s"] == null);
        Assert.Equal(0, root["n"].AsInt);
        Assert.Equal("0", root["n"].Value);
        root["a"]["b"].AsInt = 5;
        root["list"].Add("x");
        root["places"][0].AsInt = 3;
        Assert.Equal("""{"n":"0", "a":{"b":"5"}, "list":[ "x" ], "places":[ "3" ]}""", root.ToString());
        Assert.True(root["a"]["b"]["deeper"] == null);
        Assert.Equal(0, root[9].AsInt);
        Assert.Equal(4, root.Count);
    }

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
        root["d"] = "4";
        Assert.Equal("a d c", string.Join(" ", Keys(root)));
        for (var i = 0; i < 30; i++)
            root["k" + i] = "x";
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
        Assert.Equal("{ \n   \"a\" : { \n      \"b\" : [ \n         \"1\", \n         \"2\"\n      ]\n   }, \n   \"c\" : { \n   }\n}", root.ToString(""));
        Assert.Equal(root.ToString(), JNode.Parse(root.ToString(""))!.ToString());
    }
}
