/*
 * Reads the subtitles that SubtitledVideo shows at given times, through a subclass that gives it a
 * label.
 */
using System.Text;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

public sealed class SubtitleTests : IDisposable
{
    readonly App app = new(new HeadlessHost(), ProjectFolder.Content);

    public void Dispose() => app.Dispose();

    [Fact]
    public void Lines_come_in_the_order_of_their_times_and_none_is_left_out()
    {
        var screen = new Screenplay();
        screen.PrepareSubtitles(new TextAsset(Encoding.UTF8.GetBytes("""{ "3.5": "B", "0.5": "A", "x": "never", "4": "C" }""")));
        // At 3.5 line B is not yet due. The jump to 9 passes B and C, but a call moves on by one
        // line only, so B is still seen.
        Assert.Equal(["A", "A", "A", "B", "C", "C"], new[] { 0, 1, 3.5, 9, 9, 9 }.Select(screen.At));
    }

    sealed class Screenplay : SubtitledVideo
    {
        public Screenplay() => text = new Label();

        public string At(double time)
        {
            ShowSubtitle(time);
            return text!.Text;
        }
    }
}
