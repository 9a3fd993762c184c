using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

public sealed class ListGestureTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose() => test.Dispose();

    /// <summary>A slider in a long list, under a proxy that tells what the finger wants.</summary>
    [Theory]
    [InlineData(0, 0, 0.75f, false)]
    [InlineData(-50, 4, 0.25f, false)]
    [InlineData(4, 60, 0, true)]
    public void A_finger_on_a_slider_in_a_list_moves_one_of_them(float x, float y, float value, bool scrolls)
    {
        var made = test.Template("""
            { "name": "Canvas", "Canvas": {}, "children": [
              { "name": "List", "RectNode": { "at": "BottomLeft", "size": [100, 100] }, "ScrollView": { "content": "#Content" }, "children": [
                { "name": "Content", "RectNode": { "at": "FillTop", "inset": [0, 0, 0, -400] }, "children": [
                  { "name": "Slider", "RectNode": { "at": "FillTop", "inset": [0, 40, 0, -60] }, "Slider": {}, "children": [
                    { "name": "Proxy", "RectNode": { "at": "Fill" }, "PointerArea": {}, "SliderProxy": { "slider": "#Slider", "scroll": "#List" } }
                  ] } ] } ] } ] }
            """).Instantiate();
        Assert.Empty(test.Problems);
        var (list, slider) = (made.GetInChildren<ScrollView>()!, made.GetInChildren<Slider>()!);
        App.Current.RunFrames(2);
        var start = new Vector2(75, 50);
        var play = App.Current.Get<InputSource>().Play().MoveTo(start).Press(KeyCode.MouseLeft);
        if (x != 0 || y != 0)
            play.MoveTo(start + new Vector2(x, y), 12);
        play.Release(KeyCode.MouseLeft).Wait(1).Run();
        Assert.Equal(value, slider.Value, 0.02f);
        Assert.Equal(scrolls, list.VerticalPosition < 0.95f);
    }
}
