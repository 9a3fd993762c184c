/*
 * Tests settings, assembly reading and online answers without a TestApp. The quality and frame
 * rate settings are static, so the tests that change them set a value again at their end for
 * whatever runs next.
 */
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class MachineTests
{
    [Fact]
    public void Quality_reads_back_what_was_set()
    {
        var (level, detail) = (RenderQuality.Level, DrawingLimits.ShaderDetail);
        for (var i = 0; i <= 5; i++)
        {
            (RenderQuality.Level, DrawingLimits.ShaderDetail) = (i, 149 + i);
            Assert.Equal((i, 149 + i), (RenderQuality.Level, DrawingLimits.ShaderDetail));
        }
        (RenderQuality.Level, DrawingLimits.ShaderDetail) = (level, detail);
    }

    [Theory]
    [InlineData(-1, 60)]
    [InlineData(30, 30)]
    [InlineData(120, 60)]
    public void Fewer_frames_are_drawn_when_asked_for_but_never_more_than_60(int asked, int drawn)
    {
        DrawingLimits.FrameRate = asked;
        // The asked rate reads back unchanged, while the drawn one is 60 for -1 and 120 alike.
        Assert.Equal((asked, drawn), (DrawingLimits.FrameRate, DrawingLimits.WindowFrameRate));
        DrawingLimits.FrameRate = 60;
    }

    [Fact]
    public void A_librarys_title_is_read_without_loading_it()
    {
        var file = typeof(MachineTests).Assembly.Location;
        Assert.Equal("Zelk.Engine.Tests", CodeLibrary.ReadTitle(file));
        // Equal types mean that Load gave back the assembly already running; a second copy would
        // have types of its own.
        Assert.Equal([typeof(MachineTests)], CodeLibrary.Load(file, nameof(MachineTests)));
        Assert.Throws<BadImageFormatException>(() => CodeLibrary.ReadTitle(Path.ChangeExtension(file, ".deps.json")));
    }

    [Fact]
    public void Whoever_waits_for_a_phones_answer_has_it_at_once()
    {
        var answers = new List<object>();
        Online.Initialize(x => answers.Add(x));
        Online.SignIn(x => answers.Add(x));
        Online.FindReferrer(answers.Add);
        Online.FetchSettings(x => answers.Add(x));

        // Compared straight after the calls, with no waiting, so the callbacks must have run
        // inside them and in this order.
        Assert.Equal([false, false, "", SettingsOrigin.Defaults], answers);
        Assert.True(Machine.HasPermission("storage"));
        Assert.Equal(0, Machine.ApiLevel);
    }
}
