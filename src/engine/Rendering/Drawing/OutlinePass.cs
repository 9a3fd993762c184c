using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>Draws marked things flat into a mask, then a line around what the mask holds.</summary>
sealed unsafe class OutlinePass
{
    const float Width = 1.8f;

    readonly Surface mask = new(GlName.Rgba8, false);
    readonly ShaderForm rim = new("screen.vert", "rim.frag");

    public void Draw(ViewPass view, in ScreenOutput output)
    {
        var (low, high) = (view.OutlinesFrom * new Vector2(output.Width, output.Height), view.OutlinesTo * new Vector2(output.Width, output.Height));
        var margin = 4 + (output.Height / 180);
        mask.Resize(output.Width, output.Height);
        mask.Bind();
        GlState.Reset();
        GlState.SetDepthTests(false);
        // Marked things are small: the rest of the picture is left alone.
        Gl.Enable(GlName.ScissorTest);
        Limit(margin);
        Gl.ClearColor(0, 0, 0, 0);
        Gl.Clear(GlName.ColorBit);
        view.DrawOutlines();
        output.Bind();
        GlState.BeginScreen();
        GlState.SetBlending((BlendFactor.SourceAlpha, BlendFactor.OneMinusSourceAlpha));
        var program = rim.Program();
        program.Use();
        var width = MathF.Max(Width * output.Height / 720, 1);
        program.Set("uTexel", new Vector4(1f / output.Width, 1f / output.Height, width, 0));
        // The line looks this far around itself, and beyond the cleared part lies what earlier frames left.
        Limit(margin - (int)width - 2);
        TextureUnits.Bind("uMask", mask.Color);
        ScreenTriangle.Draw();
        Gl.Disable(GlName.ScissorTest);

        void Limit(int around) =>
            Gl.Scissor((int)low.X - around, (int)low.Y - around, Math.Max((int)(high.X - low.X) + (around * 2), 1), Math.Max((int)(high.Y - low.Y) + (around * 2), 1));
    }
}
