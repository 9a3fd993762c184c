namespace Zelk.Engine.Drawing;

/// <summary>
/// The first drawing of a new place hands over all its pictures and draws each shadow anew, which would stop the game for a
/// moment. While something covers the screen, each part has a frame of its own.
/// </summary>
sealed unsafe partial class SceneRenderer
{
    void GetReady()
    {
        var (camera, air) = (Camera.Main, Surroundings.Current);
        // In the first frame the place was built, and in the next one its things start.
        if (camera == null || stage.FramesToPicture > 5)
            return;
        var (width, height) = ((int)(camera.PixelSize.X * RenderQuality.Scale), (int)(camera.PixelSize.Y * RenderQuality.Scale));
        GlState.Reset();
        Describe(camera, air, window, width, height);
        if (stage.FramesToPicture == 2)
            return;
        DescribeLamps(camera, window, width, height);
        if (stage.OnlyLooks)
            view.Collect(camera, stage, LightsInView(air, window), window.Still);
        else
            SendPictures(camera);
    }

    void SendPictures(Camera camera)
    {
        var seen = camera.Frustum;
        foreach (var renderer in stage.Renderers)
            if (seen.Meets(renderer.SeenBounds))
                foreach (var material in renderer.Materials)
                    if (material != null && material.MainTexture is { } picture)
                        GpuTexture.NameOf(picture);
    }
}
