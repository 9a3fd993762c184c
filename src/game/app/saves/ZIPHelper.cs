using System.IO.Compression;

namespace Zelk.SaveLoad;

/// <summary>
/// Packs a folder into one file: a gzip stream of records, each a path and a file's content with their lengths before
/// them.
/// </summary>
public static partial class ZIPHelper
{
    const int InternalReadBufferSize = 4096;

    /// <summary>False when a file could not be read or the archive not written; what was there before is then untouched.</summary>
    public static bool CompressDirectory(string sInDir, string sOutFile)
    {
        try
        {
            return Files.WriteBytes(Path.GetFullPath(sOutFile), CompressDirectory(sInDir));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception(e);
            return false;
        }
    }

    public static byte[] CompressDirectory(string sInDir)
    {
        using var archive = new MemoryStream();
        using (var zipStream = new GZipStream(archive, CompressionLevel.Fastest))
        {
            // Small files first: whoever looks for one of them need not unpack the large ones.
            foreach (var file in new DirectoryInfo(sInDir).EnumerateFiles("*", SearchOption.AllDirectories).OrderBy(x => x.Length))
                CompressFile(sInDir, Path.GetRelativePath(sInDir, file.FullName), zipStream);
        }
        return archive.ToArray();
    }

    public static void CompressFile(string sDir, string sRelativePath, GZipStream zipStream)
    {
        var content = File.ReadAllBytes(Path.Combine(sDir, sRelativePath));
        WriteInt(zipStream, sRelativePath.Length);
        zipStream.Write(System.Text.Encoding.Unicode.GetBytes(sRelativePath));
        WriteInt(zipStream, content.Length);
        zipStream.Write(content);
    }

    static void WriteInt(GZipStream zipStream, int value)
    {
        Span<byte> bytes = stackalloc byte[sizeof(int)];
        System.Buffers.Binary.BinaryPrimitives.WriteInt32LittleEndian(bytes, value);
        zipStream.Write(bytes);
    }
}
