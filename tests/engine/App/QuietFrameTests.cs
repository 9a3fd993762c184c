using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

/// <summary>A busy level, once it has warmed up, leaves nothing for the garbage collector.</summary>
public sealed class QuietFrameTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void A_frame_with_two_thousand_objects_allocates_nothing()
    {
        BusyLevel.Build(test);
        test.App.RunFrames(200);
        var entered = Counter.Entered;
        Assert.Equal(0, Garbage.Of(() => test.App.RunFrames(100)));
        // It was not quiet for want of anything to do.
        Assert.True(Counter.Entered > entered);
        Assert.True(Counter.Steps > 500);
        Assert.Empty(test.Errors);
    }
}
