using System.Buffers.Binary;

namespace Zelk.Engine;

/// <summary>A sound file. Its length is known without any sound device.</summary>
public sealed class AudioClip : EngineObject
{
    public AudioClip(byte[] file)
    {
        File = file;
        Length = Measure(file);
    }

    /// <summary>Seconds.</summary>
    public float Length { get; }

    internal byte[] File { get; }

    /// <summary>Reads the sample rate from the first page of the stream and the count of samples from the last.</summary>
    static float Measure(ReadOnlySpan<byte> file)
    {
        var header = file.IndexOf("\u0001vorbis"u8);
        var lastPage = file.LastIndexOf("OggS"u8);
        if (header < 0 || lastPage < 0 || file.Length < Math.Max(header + 16, lastPage + 14))
            throw new InvalidDataException("this is no Ogg Vorbis sound");
        var rate = BinaryPrimitives.ReadInt32LittleEndian(file[(header + 12)..]);
        var samples = BinaryPrimitives.ReadInt64LittleEndian(file[(lastPage + 6)..]);
        return rate <= 0 || samples < 0 ? 0 : (float)((double)samples / rate);
    }
}
