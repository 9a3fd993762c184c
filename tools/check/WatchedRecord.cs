using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using JSon;

namespace Zelk.Check;

/// <summary>Remembers which keys its reader asked for, since one that nobody asks for is a slip of the pen.</summary>
sealed class WatchedRecord(JNode record) : JNode
{
    public HashSet<string> Asked { get; } = [];

    /// <summary>Keys whose value should have been a number, and would count as 0.</summary>
    public HashSet<string> Unread { get; } = [];

    [AllowNull]
    public override JNode this[string key]
    {
        get
        {
            Asked.Add(key);
            return record[key] is JData value ? new Watched(value.Value, () => Unread.Add(key)) : record[key];
        }
        set => record[key] = value;
    }

    sealed class Watched(string? text, Action misread) : JNode
    {
        public override string? Value { get => text; set => text = value; }

        public override int AsInt { get => Number(base.AsInt); set => base.AsInt = value; }

        public override long AsGameTime { get => Number(base.AsGameTime); set => base.AsGameTime = value; }

        public override float AsFloat { get => Number(base.AsFloat); set => base.AsFloat = value; }

        public override double AsDouble { get => Number(base.AsDouble); set => base.AsDouble = value; }

        T Number<T>(T read)
        {
            if (!double.TryParse(text, CultureInfo.InvariantCulture, out _))
                misread();
            return read;
        }
    }
}
