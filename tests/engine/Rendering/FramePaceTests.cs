/*
 * Feeds FramePace steady frame times and checks the picture size it settles on.
 */
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class FramePaceTests
{
    [Fact]
    public void A_slow_picture_shrinks_and_grows_back()
    {
        var pace = new FramePace();
        Run(pace, 0.1, 400);
        var small = pace.Size;
        // At 20 frames a second the size stays as it is: better than 10, yet not good enough to
        // grow back.
        Run(pace, 0.05, 400);
        Assert.Equal(small, pace.Size);
        Run(pace, 1 / 60.0, 400);

        Assert.InRange(small, 0.4f, 0.6f);
        Assert.Equal(1, pace.Size);
    }

    [Fact]
    public void Short_of_thirty_frames_a_second_little_is_taken_away()
    {
        var pace = new FramePace();
        Run(pace, 1 / 22.0, 400);
        Assert.InRange(pace.Size, 0.7f, 0.8f);
    }

    static void Run(FramePace pace, double seconds, int frames)
    {
        for (var i = 0; i < frames; i++)
            pace.Note(seconds);
    }
}
