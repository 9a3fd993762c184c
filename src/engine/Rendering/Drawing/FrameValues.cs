/*
 * Lays out the bytes that FrameBlock.Send copies unchanged into the uniform buffer, so a field
 * moved here must move in the shaders too. Its fields consist of rows of 16 bytes, 3472 in total,
 * which leaves no gaps.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Zelk.Engine.Drawing;

/// <summary>The fields of frame.glsl, which says what they hold, in the same order.</summary>
[StructLayout(LayoutKind.Sequential)]
struct FrameValues
{
    public Matrix4x4 WorldToClip;
    public Matrix4x4 WorldToShadow;
    public Vector4 Eye;
    public Vector4 SunWay;
    public Vector4 SunColor;
    public Vector4 SkyLight;
    public Vector4 SideLight;
    public Vector4 GroundLight;
    public Vector4 FogColor;
    public Vector4 FogShape;
    public Vector4 Wind;
    public Vector4 Screen;
    public Vector4 Clouds;
    public Vector4 LampShadow;
    public Matrix4x4 ClipToWorld;
    public Vector4 CloudLayers;
    public OfEachLamp LampPlace;
    public OfEachLamp LampColor;
    public OfEachLamp LampWay;

    /// <summary>
    /// Repeats the one field 64 times in place, 1024 bytes; an ordinary array would put a mere
    /// reference here.
    /// </summary>
    [InlineArray(FrameBlock.MostLamps)]
    public struct OfEachLamp
    {
        Vector4 first;
    }
}
