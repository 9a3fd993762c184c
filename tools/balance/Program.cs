using Zelk.Balance;
using Zelk.Engine;

if (args is not [var folder])
{
    Console.Error.WriteLine("Usage: balance CONTENT-FOLDER");
    return 2;
}

Log.On = false;
Console.Write(BalanceTable.Write(Armoury.Measure(folder)));
return 0;
