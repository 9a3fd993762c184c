using Zelk.Balance;
using Zelk.Engine;

// With a file, such as docs/balance.md, the first part of that is written anew. The next heading begins another one.
if (args is not ([_] or [_, _]))
{
    Console.Error.WriteLine("Usage: balance CONTENT-FOLDER [FILE]");
    return 2;
}

Log.On = false;
var table = BalanceTable.Write(Armoury.Measure(args[0]));
if (args is [_, var file])
{
    var before = File.ReadAllText(file);
    var rest = before.IndexOf("\n# ", StringComparison.Ordinal);
    File.WriteAllText(file, rest < 0 ? table : table + before[rest..]);
}
else
    Console.Write(table);
return 0;
