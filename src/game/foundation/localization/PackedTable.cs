/*
 * Reads and writes the binary table of one language: a version, one block of UTF-8 characters,
 * then the three databases in the order strings, texts, overrides. Read walks the bytes once from
 * front to back through a Reader, whose rest shrinks with every number taken, so the order of its
 * calls is the file format. Write puts out the same fields in the same order, and a change to one
 * side needs the same change to the other. The three databases share one character array and refer
 * to it by position and length.
 */
using System.Buffers;
using System.Buffers.Binary;
using System.Text;
using System.Text.Unicode;
using static Zelk.Localization;

namespace Zelk;

/// <summary>
/// The file of one language: the characters of all texts, then three databases that point into them.
/// All numbers are little-endian.
/// </summary>
sealed record PackedTable(StringDataBase Strings, StringDataBase Texts, StringDataBase TextsOverride)
{
    const int Version = 1;
    /// <summary>
    /// A name takes 4 bytes for its position and 2 for its length, and the four bounds take 4 each:
    /// 6 + 16 = 22.
    /// </summary>
    const int GroupSize = 22;
    /// <summary>
    /// Key and value take 4 + 2 bytes each.
    /// </summary>
    const int EntrySize = 12;

    /// <summary>None for another version; a table that ends early or points outside itself is an error.</summary>
    public static PackedTable? Read(ReadOnlySpan<byte> bytes)
    {
        var reader = new Reader(bytes);
        if (reader.Int() != Version)
            return null;
        var data = reader.Characters();
        return new PackedTable(reader.DataBase(data), reader.DataBase(data), reader.DataBase(data));
    }

    public byte[] Write()
    {
        using var memory = new MemoryStream();
        using var writer = new BinaryWriter(memory);
        writer.Write(Version);
        writer.Write(Strings.data.Length);
        // Only the characters of Strings are written, so the positions in Texts and TextsOverride
        // must refer to equal characters, as they do after Read and after TableBuilder.Pack.
        writer.Write(Encoding.UTF8.GetBytes(Strings.data));
        foreach (var database in (ReadOnlySpan<StringDataBase>)[Strings, Texts, TextsOverride])
        {
            writer.Write(database.groups.Length);
            foreach (var group in database.groups)
            {
                writer.Write(group.name.pos);
                writer.Write(group.name.len);
                writer.Write(group.kvMin);
                writer.Write(group.kvMax);
                writer.Write(group.subMin);
                writer.Write(group.subMax);
            }
            writer.Write(database.kv.Length);
            foreach (var (key, value) in database.kv)
            {
                writer.Write(key.pos);
                writer.Write(key.len);
                // The value's length goes before its position, unlike the key's; Reader.DataBase
                // takes them in this order.
                writer.Write(value.len);
                writer.Write(value.pos);
            }
        }
        return memory.ToArray();
    }

    ref struct Reader(ReadOnlySpan<byte> rest)
    {
        ReadOnlySpan<byte> rest = rest;

        public int Int() => BinaryPrimitives.ReadInt32LittleEndian(Take(4));

        ushort Short() => BinaryPrimitives.ReadUInt16LittleEndian(Take(2));

        public char[] Characters()
        {
            // Every character takes at least a byte, so a larger count is damage and not a reason to ask for memory.
            var data = new char[Count(Int(), 1)];
            if (data.Length == 0)
                return data;
            // The databases follow the characters, so decoding normally stops because the target
            // is full, and the number written tells whether all characters were there. The bytes
            // read can outnumber them: "é" is one character and two bytes.
            var status = Utf8.ToUtf16(rest, data, out var read, out var written);
            if (written != data.Length || status is OperationStatus.InvalidData && written < data.Length)
                throw new InvalidDataException("the characters end early");
            rest = rest[read..];
            return data;
        }

        public StringDataBase DataBase(char[] data)
        {
            var groups = new DBGroup[Count(Int(), GroupSize)];
            for (var i = 0; i < groups.Length; i++)
                groups[i] = new DBGroup(new DBString(Int(), Short()), Int(), Int(), Int(), Int());
            var kv = new DBKeyValue[Count(Int(), EntrySize)];
            for (var i = 0; i < kv.Length; i++)
            {
                var (keyPos, keyLen, valueLen, valuePos) = (Int(), Short(), Short(), Int());
                kv[i] = new DBKeyValue(new DBString(keyPos, keyLen), new DBString(valuePos, valueLen));
                if (!Inside(kv[i].key, data) || !Inside(kv[i].value, data))
                    throw new InvalidDataException("an entry points outside the characters");
            }
            // The groups are checked only now because their bounds need the number of entries,
            // which stands behind them. Group 2 may hold groups 0 and 1, so its subMax is at most
            // 2.
            for (var i = 0; i < groups.Length; i++)
            {
                var (name, kvMin, kvMax, subMin, subMax) = groups[i];
                // Groups stand before the one that holds them: a later one would be a circle.
                if (!Inside(name, data) || kvMin < 0 || kvMax > kv.Length || subMin < 0 || subMax > i)
                    throw new InvalidDataException("a group points outside the table");
            }
            return new StringDataBase(data, groups, kv);
        }

        /// <summary>
        /// A negative position passes without a look at the characters. Otherwise the length is
        /// subtracted instead of added, so that a huge position cannot overflow: of 10 characters,
        /// position 8 fits a length of 2 but not of 3.
        /// </summary>
        static bool Inside(DBString text, char[] data) => text.pos < 0 || text.pos <= data.Length - text.len;

        /// <summary>
        /// The product is a long because 200,000,000 groups of 22 bytes would overflow an int.
        /// </summary>
        readonly int Count(int count, int size) =>
            count >= 0 && (long)count * size <= rest.Length ? count : throw new InvalidDataException("the table ends early");

        ReadOnlySpan<byte> Take(int count)
        {
            if (rest.Length < count)
                throw new InvalidDataException("the table ends early");
            var taken = rest[..count];
            rest = rest[count..];
            return taken;
        }
    }
}
