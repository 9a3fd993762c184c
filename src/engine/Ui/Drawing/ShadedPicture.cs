using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>What a shader makes of a sprite. It is kept until something of it changes: each one leaves a kilobyte of garbage.</summary>
sealed class ShadedPicture
{
    readonly List<SKImage?> images = [];
    SKShader? made;
    (PictureShader Shader, Material Material, int Values, Vector4 Part, Vector2 Size) madeOf;

    public SKShader Get(PictureShader shader, Sprite sprite, Vector2 size, Material material)
    {
        var wanted = (shader, material, material.Values.Version, sprite.Rectangle, size);
        if (made is not null && madeOf == wanted && ShowsSame(shader, sprite, material))
            return made;
        images.Clear();
        images.Add(sprite.Texture.Image);
        foreach (var name in shader.Textures)
            images.Add(material.Values.Texture(name)?.Image);
        made?.Dispose();
        madeOf = wanted;
        return made = Make(shader, sprite, size, material);
    }

    /// <summary>A picture that changes has another image afterwards.</summary>
    bool ShowsSame(PictureShader shader, Sprite sprite, Material material)
    {
        if (!ReferenceEquals(images[0], sprite.Texture.Image))
            return false;
        for (var i = 0; i < shader.Textures.Length; i++)
            if (!ReferenceEquals(images[i + 1], material.Values.Texture(shader.Textures[i])?.Image))
                return false;
        return true;
    }

    static SKShader Make(PictureShader shader, Sprite sprite, Vector2 size, Material material)
    {
        var (part, texture) = (sprite.Rectangle, sprite.Texture);
        // The sprite's part of the texture fills the place, whose corner is the origin.
        var fit = SKMatrix.CreateScaleTranslation(
            size.X / part.Z,
            size.Y / part.W,
            -part.X * size.X / part.Z,
            -(texture.Height - part.Y - part.W) * size.Y / part.W);
        using var source = texture.Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, UiPainter.SamplingOf(texture), fit);
        return shader.Make(source, size, material);
    }
}
