using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Zelk.SaveLoad;

public static partial class ZIPHelper
{
    const int LongestPath = 1024;

    /// <summary>Many times what a long game needs. A small archive can claim to hold more than any machine does.</summary>
    const int LargestFile = 256 << 20;

    const long LargestArchive = 1L << 30;

    static readonly byte[] bytesInt = new byte[sizeof(int)];
    static readonly byte[] bytesInternalBuffer = new byte[InternalReadBufferSize];

    /// <summary>Writes all files of an archive below a folder. An archive that is damaged or cut short is an error.</summary>
    public static void DecompressToDirectory(string sCompressedFile, string sDir)
    {
        using var zipStream = Open(sCompressedFile);
        var total = 0L;
        while (Unpack(sDir, zipStream) is { } length)
            if ((total += length) > LargestArchive)
                throw new InvalidDataException("The archive holds more than any game.");
    }

    /// <summary>One record; false at the archive's end.</summary>
    public static bool DecompressFile(string sDir, GZipStream zipStream) => Unpack(sDir, zipStream) is not null;

    /// <summary>How long the file is; none at the archive's end.</summary>
    static int? Unpack(string sDir, GZipStream zipStream)
    {
        if (ReadHeader(zipStream) is not var (path, length))
            return null;
        if (!StaysInside(path))
        {
            Log.Error($"A file of the archive would land outside its folder and is left out: '{path}'.");
            CopyContent(zipStream, Stream.Null, length);
            return length;
        }
        var target = Path.Combine(sDir, path);
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        using var content = File.Create(target);
        CopyContent(zipStream, content, length);
        return length;
    }

    /// <summary>The content of one file, whose name may differ in letter case; none when the archive has no such file.</summary>
    public static byte[]? DecompressToFileBytes(string archive, string filename)
    {
        using var zipStream = Open(archive);
        return DecompressFileToBytes(filename, zipStream);
    }

    public static byte[]? DecompressFileToBytes(string file, GZipStream zipStream)
    {
        while (ReadHeader(zipStream) is var (path, length))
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

    static (string Path, int Length)? ReadHeader(GZipStream zipStream)
    {
        if (zipStream.ReadAtLeast(bytesInt, sizeof(int), throwOnEndOfStream: false) < sizeof(int))
            return null;
        var path = new byte[2 * ReadLength(LongestPath)];
        zipStream.ReadExactly(path);
        zipStream.ReadExactly(bytesInt);
        return (Encoding.Unicode.GetString(path), ReadLength(LargestFile));
    }

    static int ReadLength(int most)
    {
        var length = BinaryPrimitives.ReadInt32LittleEndian(bytesInt);
        return length >= 0 && length <= most ? length : throw new InvalidDataException($"A record of the archive claims a length of {length}.");
    }

    /// <summary>Takes memory only for what is really there, whatever length a damaged archive claims.</summary>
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
}
