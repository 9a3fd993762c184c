/*
 * Pins down the form of save archives and how ZIPHelper reads them. An archive is one gzip stream
 * of records without a count or an end mark: the length of the path in UTF-16 units, the path, the
 * length of the content in bytes, the content. Some tests go through CompressDirectory and back,
 * others write records by hand with Pack, so that paths and lengths can be wrong. Archive and
 * Target name the places both ways use, and Unpacked reads back what has landed in Target.
 */
using System.IO.Compression;
using System.Text;
using Xunit;
using Zelk.Engine.Tests;
using Zelk.SaveLoad;

namespace Zelk.Tests;

public sealed class ArchiveTests : IDisposable
{
    readonly TestApp test = new();

    string Archive => Path.Combine(test.Folder, "a.sg");

    string Target => Path.Combine(test.Folder, "out/deep");

    public void Dispose() => test.Dispose();

    [Fact]
    public void The_form_is_that_of_all_saves_ever_written()
    {
        test.Write("in/a.dat", "xyz");
        Assert.True(ZIPHelper.CompressDirectory(Path.Combine(test.Folder, "in"), Archive));
        using var content = new MemoryStream();
        using (var stream = new GZipStream(File.OpenRead(Archive), CompressionMode.Decompress))
            stream.CopyTo(content);
        // Both lengths are little-endian ints: 5 units of name, which take 10 bytes, and 3 bytes
        // of content, 21 bytes in all. They are spelled out because any other layout would make
        // existing saves unreadable.
        Assert.Equal([5, 0, 0, 0, .. Encoding.Unicode.GetBytes("a.dat"), 3, 0, 0, 0, .. "xyz"u8], content.ToArray());
    }

    [Fact]
    public void A_folder_comes_back_with_all_its_files()
    {
        // The second name holds a character of two UTF-16 units. If writer and reader counted in
        // anything else, all that follows it would be misread. The others try an empty file, a
        // subfolder and a content of 300,000 bytes.
        var files = new Dictionary<string, string> { ["save.dat"] = "{}", ["Ёж 𝄞.dat"] = "ж", ["Empty.fog"] = "", ["inner/Big.dat"] = new string('a', 300000) };
        foreach (var (name, text) in files)
            test.Write("in/" + name, text);
        // A longer file lies in the way. If it were overwritten without being cut, its old end
        // would follow the new content.
        test.Write("out/deep/save.dat", "longer than the new one");
        // The slash at the end must not shift the names, which are relative to the folder.
        Assert.True(ZIPHelper.CompressDirectory(Path.Combine(test.Folder, "in/"), Archive));
        ZIPHelper.DecompressToDirectory(Archive, Target);
        Assert.Equal(files, Unpacked());
        // A single file is looked up without regard to case, for Cyrillic letters too.
        Assert.Equal("ж"u8, ZIPHelper.DecompressToFileBytes(Archive, "ёЖ 𝄞.DAT")!);
        Assert.Null(ZIPHelper.DecompressToFileBytes(Archive, "other.dat"));
        Assert.False(ZIPHelper.CompressDirectory(Path.Combine(test.Folder, "missing"), Archive));
        Assert.Equal(files, Unpacked());
    }

    /// <summary>
    /// A record whose path leads out of the target or names no file is skipped, and reading goes on
    /// behind it: after.dat has to arrive each time. Backslashes are refused even where the
    /// platform takes them for ordinary characters.
    /// </summary>
    [Theory]
    [InlineData("../x")]
    [InlineData("../../x")]
    [InlineData("a/../../../x")]
    [InlineData("..\\..\\x")]
    [InlineData("{folder}/x")]
    [InlineData("/x")]
    [InlineData("..")]
    [InlineData("")]
    [InlineData("a\0b")]
    public void Nothing_lands_outside_the_folder(string path)
    {
        Pack((path.Replace("{folder}", test.Folder), null, "evil"), ("after.dat", null, "good"));
        // Taken after Pack, so the archive is in the list already and "out" is the one new entry
        // allowed. Target lies two levels down: ../x would land in out, ../../x in the test
        // folder, and both are looked at below.
        var before = Directory.GetFileSystemEntries(test.Folder).Order().ToList();
        ZIPHelper.DecompressToDirectory(Archive, Target);
        Assert.Equal([("after.dat", "good")], Unpacked().Select(x => (x.Key, x.Value)));
        Assert.Equal(before.Append(Path.Combine(test.Folder, "out")).Order(), Directory.GetFileSystemEntries(test.Folder).Order());
        Assert.Equal(["deep"], Directory.GetFileSystemEntries(Path.Combine(test.Folder, "out")).Select(Path.GetFileName));
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(int.MinValue)]
    [InlineData(5)]
    [InlineData(500_000_000)]
    [InlineData(int.MaxValue)]
    public void A_wrong_length_is_refused_before_it_costs_anything(int length)
    {
        // The content has 4 bytes, so 5 is the smallest length that promises too much, and
        // negative ones are no length at all.
        Pack(("a.dat", length, "four"));
        var before = GC.GetAllocatedBytesForCurrentThread();
        Refuses(() => ZIPHelper.DecompressToDirectory(Archive, Target));
        Refuses(() => ZIPHelper.DecompressToFileBytes(Archive, "a.dat"));
        // The archive has no b.dat. A wrong length has to be noticed also in a record that is
        // merely passed over.
        Refuses(() => ZIPHelper.DecompressToFileBytes(Archive, "b.dat"));
        // A reader that believed the length would allocate 500,000,000 bytes before it reached the
        // end. The limit holds for the three calls together.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1_000_000);
    }

    [Fact]
    public void An_archive_cut_anywhere_is_refused()
    {
        Pack(("a.dat", null, "one"), ("b.dat", null, "two"));
        var whole = File.ReadAllBytes(Archive);
        // The cuts go through the gzip header, the data and the 8 bytes of checksum and size at
        // the end. In the last cases the whole content is there, and the archive still has to be
        // refused.
        for (var length = 1; length < whole.Length; length++)
        {
            File.WriteAllBytes(Archive, whole[..length]);
            Refuses(() => ZIPHelper.DecompressToDirectory(Archive, Target));
        }
    }

    /// <summary>
    /// Passes for an IOException, which includes a premature end of stream, and for
    /// InvalidDataException. No exception at all fails, and so does one that tells of exhausted
    /// memory or an overflow.
    /// </summary>
    static void Refuses(Action action)
    {
        var fault = Record.Exception(action);
        Assert.True(fault is IOException or InvalidDataException, $"{fault}");
    }

    /// <summary>
    /// Writes records without checking them. A length of null stands for the true one, which is
    /// counted in characters, so the content has to be ASCII to agree with its UTF-8 bytes. The
    /// gzip stream is finished when the writer is closed on return.
    /// </summary>
    void Pack(params (string Path, int? Length, string Content)[] records)
    {
        using var writer = new BinaryWriter(new GZipStream(File.Create(Archive), CompressionLevel.Optimal));
        foreach (var (path, length, content) in records)
        {
            writer.Write(path.Length);
            writer.Write(Encoding.Unicode.GetBytes(path));
            writer.Write(length ?? content.Length);
            writer.Write(Encoding.UTF8.GetBytes(content));
        }
    }

    Dictionary<string, string> Unpacked() => Directory.GetFiles(Target, "*", SearchOption.AllDirectories)
        .ToDictionary(x => Path.GetRelativePath(Target, x), File.ReadAllText);
}
