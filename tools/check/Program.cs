/*
 * Lists script steps or parts that hold a phrase, or checks a content folder and exits with 0 when
 * all is well, 1 for problems and 2 for wrong usage.
 */
using Zelk.Check;
using Zelk.Engine;

Log.On = false;
if (args is ["--steps" or "--parts", .. var words])
{
    // Several words are sought as one phrase, joined by single blanks.
    var word = string.Join(' ', words);
    foreach (var line in args[0] == "--steps" ? StepIndex.Lines("content", word) : PartIndex.Lines("content", word))
        Console.WriteLine(line);
    return 0;
}
if (args is not [var folder])
{
    Console.Error.WriteLine("Usage: check-content FOLDER | --steps [WORD] | --parts [WORD]");
    return 2;
}

var problems = ContentCheck.Run(folder);
foreach (var problem in problems)
    Console.WriteLine(problem);
Console.WriteLine(problems.Count == 0 ? "All content is well." : $"{problems.Count} problems.");
return problems.Count == 0 ? 0 : 1;
