/*
 * Builds simple interface pages from code and gives the scenes their way to click on things. A new
 * page makes a canvas with a painted backdrop, and Widget, Text and Picture add to it, the last
 * two through Put. Middle and Play need no page: they serve any scene that turns an object into a
 * screen point and plays input there.
 */
using System.Numerics;
using SkiaSharp;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>A canvas of 1280 x 720 units with short ways to put things on it, from the upper left corner.</summary>
sealed class Page
{
    readonly App app = App.Current;

    public Page(string name = "Page")
    {
        Root = new SceneObject(name);
        Root.Add<Canvas>().ReferenceSize = new Vector2(1280, 720);
        var backdrop = new SceneObject("Backdrop", Root);
        backdrop.Add<RectNode>().At = Anchor.Fill;
        backdrop.Add<Backdrop>();
    }

    public SceneObject Root { get; }

    /// <summary>The screen point in the middle of a rectangle: where a player would click.</summary>
    public static Vector2 Middle(SceneObject shown)
    {
        var corners = new Vector3[4];
        shown.Get<RectNode>()!.GetCorners(corners);
        // Corners 0 and 2 lie opposite each other, so their average is the middle: (100, 200) and
        // (300, 240) give (200, 220).
        return new Vector2(corners[0].X + corners[2].X, corners[0].Y + corners[2].Y) / 2;
    }

    /// <summary>Input to be played like a player's.</summary>
    public static InputScript Play() => App.Current.Get<InputSource>().Play();

    public static SceneObject Put(string name, SceneObject under, float x, float y, float width, float height)
    {
        var made = new SceneObject(name, under);
        made.Add<RectNode>().Box = new Vector4(x, y, width, height);
        return made;
    }

    public SceneObject Widget(string template, float x, float y, float width = 0, float height = 0, SceneObject? under = null)
    {
        var made = app.Assets.Load<Template>("UI/Widgets/" + template)!.Instantiate(under ?? Root);
        var rect = made.Get<RectNode>()!;
        // A width or height of zero or less keeps the size that the template brings along.
        rect.Box = new Vector4(x, y, width > 0 ? width : rect.Size.X, height > 0 ? height : rect.Size.Y);
        return made;
    }

    public Label Text(string text, float x, float y, float width = 400, float height = 22, Anchor align = Anchor.Left, SceneObject? under = null)
    {
        // The text also becomes the object's name, so a later change of the label leaves the name
        // as it was.
        var label = Put(text, under ?? Root, x, y, width, height).Add<Label>();
        label.Text = text;
        label.Align = align;
        return label;
    }

    public Picture Picture(string path, float x, float y, float size, Color? sign = null, SceneObject? under = null)
    {
        var picture = Put(path, under ?? Root, x, y, size, size).Add<Picture>();
        picture.Sprite = app.Assets.Load<Sprite>("UI/" + path);
        // With a sign colour the sprite is drawn as a silhouette in that colour. Without one it
        // keeps its own colours, since white leaves them unchanged.
        picture.Silhouette = sign is not null;
        picture.Color = sign ?? Color.White;
        return picture;
    }

    sealed class Backdrop : Graphic, IPaintOnce
    {
        /// <summary>
        /// The backdrop fills the whole page and must not take clicks meant for something else.
        /// </summary>
        public Backdrop() => CatchesPointer = false;

        /// <summary>
        /// Draw only asks for the cached picture; the gradient itself is painted in PaintOnce.
        /// </summary>
        protected override void Draw(UiPainter painter, Vector2 size) => painter.Cached(this, 0, size, 0, this, Color.White);

        void IPaintOnce.PaintOnce(SKCanvas canvas, Vector2 size)
        {
            // The line runs through the middle and has a fixed length. At 1280 x 720 it goes from
            // (448, -167) to (832, 887), which puts the corner (0, 0) at about 0.003 and the
            // opposite one at about 0.997, so the colours span the page from corner to corner.
            using var shader = SKShader.CreateLinearGradient(
                new SKPoint((size.X / 2) - 192, (size.Y / 2) - 527),
                new SKPoint((size.X / 2) + 192, (size.Y / 2) + 527),
                [new SKColor(0x3b, 0x3d, 0x31), new SKColor(0x2a, 0x2c, 0x23), new SKColor(0x23, 0x25, 0x1d)],
                [0, 0.6f, 1],
                SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = shader };
            canvas.DrawRect(0, 0, size.X, size.Y, paint);
        }
    }
}
