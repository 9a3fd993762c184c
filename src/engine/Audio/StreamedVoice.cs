/*
 * Plays a clip whose bytes the decoder reads from memory bit by bit, so they stay pinned from Open
 * until Dispose. Open gives the pin to the new voice, or frees it and returns null when the
 * decoder refuses the file. Follow has to run every frame, since it also feeds the stream.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zelk.Engine;

/// <summary>A sound that is decoded as it plays.</summary>
sealed unsafe class StreamedVoice : IPlayedVoice
{
    readonly GCHandle file;
    Music music;
    bool begun;

    StreamedVoice(GCHandle file, Music music) => (this.file, this.music) = (file, music);

    /// <summary>None when the file cannot be decoded.</summary>
    public static StreamedVoice? Open(Voice voice)
    {
        // The decoder reads from the file's bytes for as long as the music plays.
        var file = GCHandle.Alloc(voice.Clip.File, GCHandleType.Pinned);
        Music music;
        fixed (byte* type = ".ogg\0"u8)
            music = Raylib.LoadMusicStreamFromMemory((sbyte*)type, (byte*)file.AddrOfPinnedObject(), voice.Clip.File.Length);
        if (Raylib.IsMusicValid(music))
            return new StreamedVoice(file, music);
        file.Free();
        Log.Warning($"The sound '{voice.Clip.Name}' is damaged and stays silent.");
        return null;
    }

    public void Follow(Voice voice)
    {
        music.Looping = voice.Loop;
        Raylib.SetMusicVolume(music, voice.Gain);
        Raylib.SetMusicPan(music, DecodedVoice.DevicePan(voice.Pan));
        Raylib.SetMusicPitch(music, Math.Max(voice.Pitch, 0.01f));
        if (!begun)
            Raylib.PlayMusicStream(music);
        // Comes after the start, so a voice that jumped before its first frame here begins at its
        // position. Clearing Moved below keeps the jump from repeating.
        if (voice.Moved)
            Raylib.SeekMusicStream(music, voice.Position);
        (begun, voice.Moved) = (true, false);
        Raylib.UpdateMusicStream(music);
    }

    public void Dispose()
    {
        Raylib.StopMusicStream(music);
        Raylib.UnloadMusicStream(music);
        // Freed last, because the decoder may use the bytes until it is unloaded.
        file.Free();
    }
}
