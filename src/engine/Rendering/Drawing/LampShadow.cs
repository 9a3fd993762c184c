using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>
/// The shadows of one lamp, a fire above all: a round picture of everything below and beside it.
/// </summary>
sealed unsafe class LampShadow(InstanceBuffer instances, BoneBuffer bones)
{
    readonly ShadowCasters casters = new(instances, bones);
    readonly ShaderForm form = new("lampshadow.vert", "shadow.frag");

    public bool IsOn => casters.Size > 0;

    public void Render(Camera camera, LampTiles lamps, Stage stage, FrameBlock frame)
    {
        casters.Resize(lamps.Shadowed is null ? 0 : RenderQuality.LampShadowSize, camera);
        frame.SetLamps(casters.Size == 0 ? -1 : lamps.ShadowedPlace, lamps.TileSize);
        if (casters.Size == 0)
            return;
        var lamp = lamps.Shadowed!;
        frame.Send();
        Gl.Enable(GlName.ClipDistance);
        casters.Draw(stage, camera.LayerMask, new ShadowReach(default, lamp.Position, lamp.Range, PixelScale.Of(camera)), HashCode.Combine(lamp.Position, lamp.Range), form);
        Gl.Disable(GlName.ClipDistance);
    }

    public void Bind() => TextureUnits.Bind("uLampShadow", casters.Texture);
}
