/*
 * Drags the strip of small pages by a part of a page's width, lets it settle for a second and
 * checks which page is in front. The drag starts at the carousel's own position.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

/// <summary>The small pages of the play screen, swiped from one to the next in a ring.</summary>
public sealed class CarouselTests : IDisposable
{
    readonly StockWorld world = new();
    readonly SceneObject carousel = App.Current.Scene.FindFirst<MinimapNavigate>()!.SceneObject;

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData(0.4f, "Local")]
    [InlineData(0.6f, "Notes")]
    [InlineData(-0.4f, "Local")]
    [InlineData(-0.6f, "Alarm")]
    [InlineData(-1.9f, "Person")]
    public void A_page_that_was_dragged_past_its_half_goes_on_to_the_next(float widths, string page)
    {
        world.Run(0.2);
        var strip = carousel.FindDeep("Strip")!;
        var (from, width) = (new Vector2(carousel.Position.X, carousel.Position.Y), strip.Children[0].Get<RectNode>()!.Size.X);
        App.Current.Get<InputSource>().Play().Drag(from, from + new Vector2(widths * width, 0)).Run();
        world.Run(1);
        // The page in front is always the first child once the strip rests at zero, so the ring
        // turns by reordering children. A drag of -1.9 widths rounds to two pages.
        Assert.Equal(page, strip.Children[0].Name);
        Assert.Equal(Vector2.Zero, strip.Get<RectNode>()!.AnchoredPosition);
    }
}
