namespace Zelk.Engine.Drawing;

/// <summary>What a shader is compiled for; each combination in use becomes a program of its own.</summary>
[Flags]
enum ShaderVariant
{
    Plain = 0,
    Skinned = 1,
    Textured = 2,
    Blended = 4,
    CutOut = 8,
    TwoSided = 16,

    /// <summary>Colours come from a texture of the mesh's own.</summary>
    Painted = 32,

    /// <summary>Lamps are in view; one of them throws shadows; clouds do.</summary>
    Lamps = 64,
    LampShadow = 128,
    Clouds = 256,
    Spots = 512,
    Lights = Lamps | LampShadow | Clouds | Spots,

    /// <summary>Writes down what a surface is like, for <see cref="LateLight"/>.</summary>
    Late = 1024,

    /// <summary>Lies over the finished picture, whose size may be another than that of the distances.</summary>
    Last = 2048,
    Count = 4096,
}
