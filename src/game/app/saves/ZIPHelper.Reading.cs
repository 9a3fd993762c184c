using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Zelk.SaveLoad;

public static partial class ZIPHelper
{
    /// <summary>Far above any game that was ever played, and far below what would fill a disk.</summary>
    const long MostBytes = 1 << 29;

    const int MostFiles = 10_000;
    const int LongestPath = 1024;

    /// <summary>Of what stands before and after the packed data.</summary>
    const int FrameBytes = 18;

    static readonly byte[] bytesInt = new byte[sizeof(int)];
    static readonly byte[] bytesInternalBuffer = new byte[InternalReadBufferSize];

    /// <summary>Writes all files of an archive below a folder. An archive that is damaged or cut short is an error.</summary>
    public static void DecompressToDirectory(string sCompressedFile, string sDir)
    {
        var read = default(Amount);
        using (var zipStream = Open(sCompressedFile))
        {
            while (DecompressFile(sDir, zipStream, ref read))
            {
            }
        }
        // The library takes the end of a file that was cut for the end of what it holds.
        if (StoredLength(sCompressedFile) != read.Bytes)
            throw new InvalidDataException("The archive ends too early.");
    }

    /// <summary>One record; false at the archive's end.</summary>
    public static bool DecompressFile(string sDir, GZipStream zipStream)
    {
        var read = default(Amount);
        return DecompressFile(sDir, zipStream, ref read);
    }

    /// <summary>The content of one file, whose name may differ in letter case; none when the archive has no such file.</summary>
    public static byte[]? DecompressToFileBytes(string archive, string filename)
    {
        using var zipStream = Open(archive);
        return DecompressFileToBytes(filename, zipStream);
    }

    public static byte[]? DecompressFileToBytes(string file, GZipStream zipStream)
    {
        var read = default(Amount);
        while (ReadHeader(zipStream, ref read) is var (path, length))
        {
            if (!path.Equals(file, StringComparison.OrdinalIgnoreCase))
            {
                CopyContent(zipStream, Stream.Null, length);
                continue;
            }
            using var content = new MemoryStream();
            CopyContent(zipStream, content, length);
            return content.ToArray();
        }
        return null;
    }

    static GZipStream Open(string archive) => new(File.OpenRead(archive), CompressionMode.Decompress);

    /// <summary>What an archive held, as its last four bytes tell; none when it has not even its frame.</summary>
    static uint? StoredLength(string archive)
    {
        using var file = File.OpenRead(archive);
        if (file.Length < FrameBytes)
            return null;
        Span<byte> end = stackalloc byte[sizeof(uint)];
        file.Seek(-sizeof(uint), SeekOrigin.End);
        file.ReadExactly(end);
        return BinaryPrimitives.ReadUInt32LittleEndian(end);
    }

    static bool DecompressFile(string sDir, GZipStream zipStream, ref Amount read)
    {
        if (ReadHeader(zipStream, ref read) is not var (path, length))
            return false;
        if (!StaysInside(path))
        {
            Log.Error($"A file of the archive would land outside its folder and is left out: '{path}'.");
            CopyContent(zipStream, Stream.Null, length);
            return true;
        }
        var target = Path.Combine(sDir, path);
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        using var content = File.Create(target);
        CopyContent(zipStream, content, length);
        return true;
    }

    static (string Path, int Length)? ReadHeader(GZipStream zipStream, ref Amount read)
    {
        var begun = zipStream.ReadAtLeast(bytesInt, sizeof(int), throwOnEndOfStream: false);
        read.Bytes += begun;
        if (begun < sizeof(int))
            return null;
        var path = new byte[2 * Checked(BinaryPrimitives.ReadInt32LittleEndian(bytesInt), LongestPath)];
        zipStream.ReadExactly(path);
        zipStream.ReadExactly(bytesInt);
        var length = Checked(BinaryPrimitives.ReadInt32LittleEndian(bytesInt), MostBytes - read.Bytes);
        read.Bytes += path.Length + sizeof(int) + length;
        if (++read.Files > MostFiles)
            throw new InvalidDataException("The archive holds too many files.");
        return (Encoding.Unicode.GetString(path), length);
    }

    static int Checked(int length, long most) =>
        length >= 0 && length <= most ? length : throw new InvalidDataException($"A record of the archive claims a length of {length}.");

    /// <summary>Takes memory or disk only for what is really there.</summary>
    static void CopyContent(GZipStream from, Stream to, int length)
    {
        while (length > 0)
        {
            var part = bytesInternalBuffer.AsSpan(0, Math.Min(length, InternalReadBufferSize));
            from.ReadExactly(part);
            to.Write(part);
            length -= part.Length;
        }
    }

    static bool StaysInside(string path) =>
        path.Length > 0 && !path.Contains('\0') && !Path.IsPathRooted(path) && !path.Split('/', '\\').Contains("..");

    struct Amount
    {
        public long Bytes;
        public int Files;
    }
}
