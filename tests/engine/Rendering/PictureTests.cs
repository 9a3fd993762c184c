/*
 * Checks textures, sprites, render targets and camera effects without a window. Textures go
 * through PNG files or bytes and are compared pixel by pixel; cameras draw into a target of known
 * size. CountingEffect, at the end, records how often and at what size a camera asks its effects.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class PictureTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose() => test.Dispose();

    [Theory]
    [InlineData(TextureFormat.Rgba)]
    [InlineData(TextureFormat.Rgb)]
    public void A_texture_survives_its_file_with_row_0_at_the_bottom(TextureFormat format)
    {
        var made = new Texture(3, 2, format);
        // Opposite corners get different colours, so a picture flipped or mirrored on its way
        // through the file would fail.
        made[0, 0] = new Color(1, 0, 0);
        made[2, 1] = new Color(0, 0, 1);

        var read = Texture.Decode(made.EncodePng())!;

        Assert.Equal((3, 2), (read.Width, read.Height));
        Assert.Equal(new Color(1, 0, 0), read[0, 0]);
        Assert.Equal(new Color(0, 0, 1), read[2, 1]);
        Assert.Null(Texture.Decode([1, 2, 3]));
    }

    [Fact]
    public void A_picture_larger_than_any_graphics_card_takes_is_none()
    {
        const int Side = 30000;
        var header = new MemoryStream();
        using (var file = new BinaryWriter(header))
        {
            // A span of bytes is written as it is, while a string would get its length in front.
            file.Write("BM"u8);
            // Together with the two letters these 13 numbers make a 54-byte bitmap header that
            // promises 30000 by 30000 pixels of 24 bits, with no pixels behind it.
            foreach (var number in new[] { 54, 0, 54, 40, Side, Side, 1 | (24 << 16), 0, 0, 0, 0, 0, 0 })
                file.Write(number);
        }
        // ToArray still works although the writer has closed the stream.
        Assert.Null(Texture.Decode(header.ToArray()));
    }

    [Fact]
    public void Without_a_window_a_picture_is_plain_and_of_the_right_size()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Target = new RenderTarget(64, 32);
        camera.Render();

        var part = Graphics.ReadPixels(camera.Target, 4, 4, 20, 10);

        Assert.Equal((20, 10), (part.Width, part.Height));
        Assert.Equal(part[0, 0], part[19, 9]);
        Assert.Equal((64, 32), (camera.Target.Image.Width, camera.Target.Image.Height));
    }

    [Fact]
    public void Effects_of_a_camera_are_asked_without_a_window_too()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        var effect = camera.SceneObject.Add<CountingEffect>();
        test.App.RunFrames(2);
        effect.Enabled = false;
        test.App.RunFrames(2);

        // Two of the four frames ran with the effect on, and just those count.
        Assert.Equal(2, effect.Pictures);
        Assert.Equal(new Vector2(1280, 720), effect.Size);

        (effect.Enabled, camera.Enabled, camera.Target) = (true, false, new RenderTarget(64, 36));
        // A camera that is switched off still draws when asked directly, and its effect then sees
        // the size of the target.
        camera.Render();
        Assert.Equal((3, new Vector2(64, 36)), (effect.Pictures, effect.Size));
    }

    [Fact]
    public void A_picture_file_serves_as_texture_and_as_sprite()
    {
        File.WriteAllBytes(Path.Combine(test.Folder, "Icon.png"), new Texture(8, 4).EncodePng());

        var texture = test.App.Assets.Load<Texture>("Icon");
        var sprite = test.App.Assets.Load<Sprite>("Icon")!;

        Assert.Same(texture, sprite.Texture);
        Assert.Equal(new Vector2(8, 4), sprite.Size);
    }

    [Fact]
    public void Pixels_are_there_after_they_were_shown_whether_read_or_written()
    {
        var made = new Texture(2, 1);
        made.SetPixels([Color.White, new Color(1, 0, 0)]);
        File.WriteAllBytes(Path.Combine(test.Folder, "Icon.png"), made.EncodePng());
        var texture = test.App.Assets.Load<Texture>("Icon")!;
        // The second round asks for Image after pixels were already read, so both orders are
        // covered.
        for (var i = 0; i < 2; i++)
        {
            _ = texture.Image;
            Assert.Equal(new Color(1, 0, 0), texture[1, 0]);
        }
        // One colour for two pixels replaces the first and leaves the second red.
        texture.SetPixels([Color.Black]);
        _ = texture.Image;
        Assert.Equal((Color.Black, new Color(1, 0, 0)), (texture[0, 0], texture[1, 0]));
    }
}

public sealed class CountingEffect : CameraEffect
{
    public int Pictures { get; private set; }

    public Vector2 Size { get; private set; }

    protected override void OnImage(RenderTarget source, RenderTarget? target)
    {
        Pictures++;
        Size = new Vector2(source.Width, source.Height);
    }
}
