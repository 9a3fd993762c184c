/*
 * Builds a Markdown page of two tables and prints it, or puts it at the end of a given file. The
 * first table has a row for each stage a way notes on Normal, the second the fighter's last stage
 * in four difficulties. Add appends to the one shared page, so rows stand in the order of its
 * calls.
 */
using System.Globalization;
using System.Text;
using Zelk.Journeys;
using static Zelk.Game;
using Console = System.Console;

// Usage: journeys [FILE]. With a file, such as docs/balance.md, it writes the last part of that anew.
const string Heading = "# The whole way\n";
// These columns must match Lines in number and the values in Add in order.
const string Figures = "hours | level | experience | deaths | tokens | medicine | cartridges | hunger |\n";
const string Lines = " ---: | ---: | ---: | ---: | ---: | ---: | ---: | ---: |\n";

// The same in both tables, so that they tell of the same fighter.
const int Seed = 1;
Console.SetError(TextWriter.Null);
var page = new StringBuilder(Heading).Append("""

    Written by `./test journeys docs/balance.md`: the computer plays the story from the first lesson to an end, on Normal. The talker never shoots first, the fighter goes for whoever stands in the way, the thief takes what nobody looks at. Whoever dies loads the game. Each buys food and medicine at the traders'.


    """.ReplaceLineEndings("\n"));
page.Append("| who | where | " + Figures).Append("| --- | --- |" + Lines);
foreach (var way in Way.All)
    foreach (var stage in way.Travel(GameDifficult.Normal, Seed))
        Add($"{way.Name} | {stage.Place}", stage);
page.Append("\nThe fighter at the end, in each difficulty:\n\n| difficulty | " + Figures).Append("| --- |" + Lines);
foreach (var difficulty in (GameDifficult[])[GameDifficult.Casual, GameDifficult.Normal, GameDifficult.Expert, GameDifficult.Survive])
    Add(difficulty.ToString(), Way.All.Single(x => x.Name == "fighter").Travel(difficulty, Seed)[^1]);
// Reached only when the journeys are through, so one that throws leaves the file as it was.
if (args is [var file])
{
    var before = File.ReadAllText(file);
    // Without the heading this is -1 and the page goes after the whole text; with it, whatever
    // follows the heading is replaced.
    var end = before.IndexOf(Heading, StringComparison.Ordinal);
    File.WriteAllText(file, before[..(end < 0 ? before.Length : end)].TrimEnd() + "\n\n" + page);
}
else
    Console.Write(page);
return 0;

void Add(string who, Stage s)
{
    var figures = string.Create(CultureInfo.InvariantCulture, $"{s.Hours:0} | {s.Level} | {s.Experience} | {s.Deaths} | {s.Tokens} | {s.Medicine} | {s.Cartridges} | {s.Hunger}");
    page.Append("| ").Append(who).Append(" | ").Append(figures).Append(" |\n");
}
