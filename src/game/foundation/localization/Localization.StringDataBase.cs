namespace Zelk;

public sealed partial class Localization
{
    static readonly int[] PosDigitLog = [1, 10, 100, 1000, 10000, 100000, 1000000, 10000000, 100000000, 1000000000];

    /// <summary>A piece of the shared characters; a negative position is a number instead, counted from -1 for 0.</summary>
    public readonly record struct DBString(int pos, ushort len)
    {
        public static DBString Number(int number) => new(~number, 0);

        /// <summary>The characters; the scratch space takes the digits of a number.</summary>
        public ReadOnlySpan<char> Read(ReadOnlySpan<char> data, Span<char> digits)
        {
            if (pos >= 0)
                return data.Slice(pos, len);
            var number = ~pos;
            var count = 1;
            while (count < PosDigitLog.Length && number >= PosDigitLog[count])
                count++;
            for (var i = 0; i < count; i++)
                digits[i] = (char)('0' + (number / PosDigitLog[count - 1 - i] % 10));
            return digits[..count];
        }
    }

    /// <summary>A node of the key tree: ranges of the entries and of the groups in it, both sorted by name.</summary>
    public readonly record struct DBGroup(DBString name, int kvMin, int kvMax, int subMin, int subMax);

    public readonly record struct DBKeyValue(DBString key, DBString value);

    /// <summary>Texts in a tree of dotted keys. No text is made before it is asked for.</summary>
    public sealed class StringDataBase(char[] data, DBGroup[] groups, DBKeyValue[] kv)
    {
        public readonly char[] data = data;
        public readonly DBGroup[] groups = groups;
        public readonly DBKeyValue[] kv = kv;

        public string? Find(ReadOnlySpan<char> key) => groups.Length == 0 ? null : Find(groups[^1], key);

        /// <summary>A missing character counts as 0, so a name sorts before those that begin with it.</summary>
        public static int Compare(ReadOnlySpan<char> a, ReadOnlySpan<char> b)
        {
            var length = Math.Max(a.Length, b.Length);
            for (var i = a.CommonPrefixLength(b); i < length; i++)
            {
                var difference = (i < a.Length ? a[i] : 0) - (i < b.Length ? b[i] : 0);
                if (difference != 0)
                    return difference;
            }
            return 0;
        }

        string? Find(in DBGroup group, ReadOnlySpan<char> key)
        {
            // Names may hold dots themselves, so every split is tried.
            for (var dot = 1; dot < key.Length; dot++)
                if (key[dot] == '.' && FindGroup(group, key[..dot]) is >= 0 and var found && Find(groups[found], key[(dot + 1)..]) is { } text)
                    return text;
            return FindEntry(group, key) is >= 0 and var entry ? kv[entry].value.Read(data, stackalloc char[10]).ToString() : null;
        }

        int FindGroup(in DBGroup group, ReadOnlySpan<char> name)
        {
            Span<char> digits = stackalloc char[10];
            for (var (min, max) = (group.subMin, group.subMax); min < max;)
            {
                var middle = (min + max) / 2;
                var order = Compare(groups[middle].name.Read(data, digits), name);
                if (order == 0)
                    return middle;
                (min, max) = order > 0 ? (min, middle) : (middle + 1, max);
            }
            return -1;
        }

        int FindEntry(in DBGroup group, ReadOnlySpan<char> name)
        {
            Span<char> digits = stackalloc char[10];
            for (var (min, max) = (group.kvMin, group.kvMax); min < max;)
            {
                var middle = (min + max) / 2;
                var order = Compare(kv[middle].key.Read(data, digits), name);
                if (order == 0)
                    return middle;
                (min, max) = order > 0 ? (min, middle) : (middle + 1, max);
            }
            return -1;
        }
    }

    /// <summary>Lets a builder store text that repeats in its sources once.</summary>
    public abstract class DBOptimizator
    {
        public abstract void AddKey(char[] text, int pos, int len, int value);

        public abstract bool GetKey(char[] text, int pos, int len, out int value);
    }
}
