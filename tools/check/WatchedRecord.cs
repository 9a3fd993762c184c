using System.Diagnostics.CodeAnalysis;
using JSon;

namespace Zelk.Check;

/// <summary>Remembers which keys its reader asked for, since one that nobody asks for is a slip of the pen.</summary>
sealed class WatchedRecord(JNode record) : JNode
{
    public HashSet<string> Asked { get; } = [];

    [AllowNull]
    public override JNode this[string key]
    {
        get
        {
            Asked.Add(key);
            return record[key];
        }
        set => record[key] = value;
    }
}
