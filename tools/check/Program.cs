using Zelk.Check;
using Zelk.Engine;

if (args is not [var folder])
{
    Console.Error.WriteLine("Usage: check-content FOLDER");
    return 2;
}

Log.On = false;
var problems = ContentCheck.Run(folder);
foreach (var problem in problems)
    Console.WriteLine(problem);
Console.WriteLine(problems.Count == 0 ? "All content is well." : $"{problems.Count} problems.");
return problems.Count == 0 ? 0 : 1;
