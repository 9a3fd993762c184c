namespace Zelk;

/// <summary>
/// Settings of soft shadows in corners, worked out on the screen. No machine is said to support that: models bring
/// these shadows along in their colours.
/// </summary>
public sealed class HBAOPlus : Component
{
    public Shader? fetchDepthShader;
    public Shader? renderAoShader;
    public float radius = 0.2f;
    public float bias;
    public float powerExponent = 1;
    public bool enableBlur = true;
    public float blurSharpness = 1;
    public BlurRadiusMode blurRadiusMode;

    public enum BlurRadiusMode
    {
        BLUR_RADIUS_2,
        BLUR_RADIUS_4,
        BLUR_RADIUS_8,
    }

    /// <summary>What the player has set.</summary>
    public static bool useHBOAPlus { get; set; } = true;

    public static bool HasHBAOPlusSupport() => false;
}
