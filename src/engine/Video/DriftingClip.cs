using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>
/// A still picture that drifts a little, anew for each picture of the screen, so that it is sharp and glides. It comes out of
/// the dark and goes back there.
/// </summary>
sealed class DriftingClip : VideoClip
{
    /// <summary>Finer than any screen shows.</summary>
    const float Rate = 240;

    const float FadeTime = 1;

    /// <summary>The path of a texture, which is there only while the film is shown.</summary>
    string picture = "";

    float seconds = 1;

    // How near, and the middle across and down in parts of what lies outside the picture.
    Vector3 from = new(1, 0.5f, 0.5f);
    Vector3 to = new(1, 0.5f, 0.5f);

    public string Picture => picture;

    public override int FrameCount => Math.Max((int)(seconds * Rate), 1);

    public override float Length => seconds;

    internal override int FrameAt(float time) => Math.Clamp((int)(time * Rate), 0, FrameCount - 1);

    internal override VideoPicture Open() => new Shower(this, App.Current.Assets.Load<Texture>(picture));

    sealed class Shower(DriftingClip clip, Texture? still) : VideoPicture
    {
        readonly SKPaint shade = new();

        public override SKSizeI Size => still == null ? new SKSizeI(16, 9) : new SKSizeI(still.Width, still.Height);

        public override bool Show(int frame)
        {
            Shown = frame;
            return still != null;
        }

        public override void Draw(SKCanvas canvas, SKRect place)
        {
            if (still == null)
                return;
            var image = still.Image;
            var now = Vector3.Lerp(clip.from, clip.to, (float)Shown / clip.FrameCount);
            var (width, height) = (image.Width / now.X, image.Height / now.X);
            var part = SKRect.Create((image.Width - width) * now.Y, (image.Height - height) * now.Z, width, height);
            var time = Shown / Rate;
            var light = Math.Clamp(Math.Min(time, clip.seconds - time) / FadeTime, 0, 1);
            shade.Color = SKColors.White.WithAlpha((byte)(light * 255));
            canvas.DrawImage(image, part, place, new SKSamplingOptions(SKFilterMode.Linear), shade);
        }

        public override void Dispose()
        {
            shade.Dispose();
            App.Current.Assets.Release(still);
        }
    }
}
