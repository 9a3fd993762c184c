/*
 * Plays scripted pointer and touch input against a small scrolling list, to check whether a
 * finger's movement goes to the list or to what lies inside it. The tests build a scene from a
 * template, let two frames pass, play a script and then read the list's VerticalPosition beside
 * the slider value or the reported gestures. The slider test builds its own scene, while the two
 * touch tests share CellInList, whose three callbacks write into one list of words.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Zelk.UI;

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
        // The list is 100 wide and so is the slider in it, so a press at x = 75 means 0.75, and a
        // drag by -50 ends at x = 25, or 0.25. The steep drag (4, 60) has to move the list and
        // leave the value at 0.
        var made = test.Template("""
            { "name": "Canvas", "Canvas": {}, "children": [
              { "name": "List", "RectNode": { "at": "BottomLeft", "size": [100, 100] }, "ScrollView": { "content": "#Content" }, "children": [
                { "name": "Content", "RectNode": { "at": "FillTop", "inset": [0, 0, 0, -400] }, "children": [
                  { "name": "Slider", "RectNode": { "at": "FillTop", "inset": [0, 40, 0, -60] }, "Slider": {}, "children": [
                    { "name": "Proxy", "RectNode": { "at": "Fill" }, "PointerArea": {}, "SliderProxy": { "slider": "#Slider", "scroll": "#List" } }
                  ] } ] } ] } ] }
            """).Instantiate();
        // A template that was not read cleanly fails here, before it can pass for a wrong gesture.
        Assert.Empty(test.Problems);
        var (list, slider) = (made.GetInChildren<ScrollView>()!, made.GetInChildren<Slider>()!);
        App.Current.RunFrames(2);
        var start = new Vector2(75, 50);
        var play = App.Current.Get<InputSource>().Play().MoveTo(start).Press(KeyCode.MouseLeft);
        // Without an offset the script is a bare press and release, which must set the slider too.
        if (x != 0 || y != 0)
            play.MoveTo(start + new Vector2(x, y), 12);
        play.Release(KeyCode.MouseLeft).Wait(1).Run();
        Assert.Equal(value, slider.Value, 0.02f);
        // The position stays near 1 while the list rests at its top, and the margin down to 0.95
        // forgives a slight drift.
        Assert.Equal(scrolls, list.VerticalPosition < 0.95f);
    }

    /// <summary>No finger is quite still.</summary>
    [Theory]
    [InlineData(3, 1, 6, "tap", false)]
    [InlineData(3, 1, 40, "rest", false)]
    [InlineData(60, 4, 12, "rest", false)]
    [InlineData(4, 60, 12, "", true)]
    public void A_finger_on_a_cell_taps_rests_or_scrolls(float x, float y, int frames, string wanted, bool scrolls)
    {
        var (list, told) = CellInList();
        var (start, play) = (new Vector2(30, 30), App.Current.Get<InputSource>().Play());
        // Both ends count, so 6 frames make 7 touches, from the start to the full offset. Step 3
        // of 6 with (3, 1) lies at (1.5, 0.5), as the division is done on floats.
        for (var i = 0; i <= frames; i++)
            play.Touch(new TouchPoint(0, start + (new Vector2(x, y) * i / frames)));
        play.Wait(30).Run();
        // Concat shows a gesture told twice as "taptap", and the empty word demands that scrolling
        // reports no gesture.
        Assert.Equal((wanted, scrolls), (string.Concat(told), list.VerticalPosition < 0.95f));
    }

    /// <summary>Frames of a sixtieth of a second: a tap, the pause after it, and the second one.</summary>
    [Theory]
    [InlineData(8, 8, 8, "twice")]
    [InlineData(10, 7, 12, "twice")]
    [InlineData(6, 20, 6, "tap tap")]
    [InlineData(8, 8, 60, "rest")]
    public void Two_taps_need_no_hurry(int first, int pause, int second, string wanted)
    {
        var told = CellInList().Told;
        var (finger, play) = (new TouchPoint(0, new(30, 30)), App.Current.Get<InputSource>().Play());
        // The 40 frames after the second touch leave time for a gesture that is decided late.
        foreach (var (frames, after) in new[] { (first, pause), (second, 40) })
        {
            for (var i = 0; i < frames; i++)
                play.Touch(finger);
            play.Wait(after);
        }
        play.Run();
        // Two quick touches must give the single word "twice", without a "tap" before it.
        Assert.Equal(wanted, string.Join(' ', told));
    }

    (ScrollView List, List<string> Told) CellInList()
    {
        var made = test.Template("""
            { "name": "Canvas", "Canvas": {}, "children": [
              { "name": "List", "RectNode": { "at": "BottomLeft", "size": [100, 100] }, "ScrollView": { "content": "#Content" }, "children": [
                { "name": "Content", "RectNode": { "at": "FillTop", "inset": [0, 0, 0, -400] }, "children": [
                  { "name": "Cell", "RectNode": { "at": "Fill" }, "PointerArea": {}, "EventGestureHandler": { "scrollRect": "#List" } } ] } ] } ] }
            """).Instantiate();
        Assert.Empty(test.Problems);
        // The caller gets this same list of words back, so it sees what the callbacks add while
        // its script runs.
        var (cell, told) = (made.GetInChildren<EventGestureHandler>()!, new List<string>());
        cell.OnClickAction = () => told.Add("tap");
        cell.OnDoubleClickAction = () => told.Add("twice");
        cell.OnLongPressAction = () => told.Add("rest");
        App.Current.RunFrames(2);
        return (made.GetInChildren<ScrollView>()!, told);
    }
}
