namespace Zelk.Engine;

/// <summary>How a frame looks in one state. Strengths are opacities; 0 leaves a part out.</summary>
public sealed class StateLook
{
    public Gradient Fill { get; set; } = new();

    public float Opacity { get; set; } = 1;

    /// <summary>Laid over the fill.</summary>
    public Color Wash { get; set; } = Color.Clear;

    public Color Edge { get; set; } = Color.Clear;

    public float EdgeWidth { get; set; } = 1.5f;

    /// <summary>Lengths of dash and gap; none for a whole line.</summary>
    public float[] Dash { get; set; } = [];

    /// <summary>What is written on the frame.</summary>
    public Color Ink { get; set; } = new(0.922f, 0.890f, 0.792f);

    /// <summary>The shadow below a raised frame.</summary>
    public float Shadow { get; set; }

    /// <summary>Light along the top: the frame stands out.</summary>
    public float TopLight { get; set; }

    /// <summary>Shade along the top: the frame is sunken.</summary>
    public float TopShade { get; set; }

    public float ShadeWidth { get; set; } = 2;

    /// <summary>Light along the bottom of a sunken frame.</summary>
    public float BottomLight { get; set; }

    /// <summary>A soft light around the frame.</summary>
    public Color Glow { get; set; } = Color.Clear;

    public Color Grip { get; set; } = Color.Clear;
}
