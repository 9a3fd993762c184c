using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>
/// A shader for pictures of the interface, from "Drawing/Shaders". It reads the sprite as "picture" and the values
/// of the material by their names, numbers as float4 and textures stretched over the rectangle, whose size is "size".
/// </summary>
sealed class PictureShader
{
    static readonly Dictionary<string, PictureShader?> Known = [];

    const string Picture = "picture";

    readonly SKRuntimeEffect effect;

    PictureShader(SKRuntimeEffect effect) => (this.effect, Textures) = (effect, [.. effect.Children.Where(x => x != Picture)]);

    /// <summary>The names of what it reads beside the sprite.</summary>
    public string[] Textures { get; }

    /// <summary>None for shaders that only the scene knows.</summary>
    public static PictureShader? Find(string name)
    {
        if (!Known.TryGetValue(name, out var found))
            Known[name] = found = Read(name);
        return found;
    }

    /// <summary>The sprite's pixels, placed in the rectangle, as the material shows them.</summary>
    public SKShader Make(SKShader picture, Vector2 size, Material material)
    {
        var uniforms = new SKRuntimeEffectUniforms(effect);
        foreach (var name in effect.Uniforms)
            uniforms[name] = name == "size" ? [size.X, size.Y] : Numbers(material.Values.Vector(name));
        var children = new SKRuntimeEffectChildren(effect);
        foreach (var name in effect.Children)
            children[name] = name == Picture ? picture : Stretched(material.Values.Texture(name), size);
        return effect.ToShader(uniforms, children);
    }

    static float[] Numbers(Vector4 value) => [value.X, value.Y, value.Z, value.W];

    static SKShader Stretched(Texture? texture, Vector2 size) => texture == null
        ? SKShader.CreateColor(SKColors.Transparent)
        : texture.Image.ToShader(
            SKShaderTileMode.Clamp,
            SKShaderTileMode.Clamp,
            new SKSamplingOptions(SKFilterMode.Linear),
            SKMatrix.CreateScale(size.X / texture.Width, size.Y / texture.Height));

    static PictureShader? Read(string name)
    {
        using var stream = typeof(PictureShader).Assembly.GetManifestResourceStream($"Shaders/{name}.sksl");
        if (stream is null)
            return null;
        using var reader = new StreamReader(stream);
        var effect = SKRuntimeEffect.CreateShader(reader.ReadToEnd(), out var errors);
        if (effect is null)
            Log.Error($"The picture shader '{name}' cannot be used: {errors}");
        return effect is null ? null : new PictureShader(effect);
    }
}
