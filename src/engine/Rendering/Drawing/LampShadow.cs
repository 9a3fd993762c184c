using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>
/// The shadows of some lamps, fires above all: for each a round picture of everything below and beside it,
/// four of them in one texture.
/// </summary>
sealed unsafe class LampShadow
{
    public const int Most = 4;

    static readonly ShaderForm Form = new("lampshadow.vert", "shadow.frag");

    readonly ShadowCasters[] casters = new ShadowCasters[Most];
    readonly Dictionary<int, DepthMap> bySize = [];
    DepthMap? all;

    public LampShadow(InstanceBuffer instances, BoneBuffer bones)
    {
        for (var i = 0; i < Most; i++)
            casters[i] = new ShadowCasters(instances, bones);
    }

    public bool IsOn => all is not null;

    public void Render(Camera camera, LampTiles lamps, Stage stage, FrameBlock frame)
    {
        var places = new Vector4(-1);
        all = null;
        if (RenderQuality.LampShadowSize > 0 && lamps.Shadowed.Count > 0)
        {
            Gl.Enable(GlName.ClipDistance);
            for (var i = 0; i < lamps.Shadowed.Count; i++)
            {
                places[i] = lamps.Shadowed[i].Place;
                // The pass that draws a map finds its lamp in the first place.
                frame.SetLamps(new Vector4(places[i], -1, -1, -1), lamps.TileSize);
                frame.Send();
                Render(i, lamps.Shadowed[i].Light, camera, stage);
            }
            Gl.Disable(GlName.ClipDistance);
        }
        frame.SetLamps(places, lamps.TileSize);
    }

    public void Bind() => TextureUnits.Bind("uLampShadow", all?.Texture ?? DepthMap.Empty);

    void Render(int i, Light lamp, Camera camera, Stage stage)
    {
        casters[i].Resize(RenderQuality.LampShadowSize, camera);
        casters[i].Draw(stage, camera.LayerMask, new ShadowReach(default, default, lamp.Position, lamp.Range, PixelScale.Of(camera)), HashCode.Combine(lamp.Position, lamp.Range), Form);
        var size = casters[i].Size;
        if (!bySize.TryGetValue(size, out all))
            bySize[size] = all = new DepthMap(size * 2);
        casters[i].CopyTo(all, (i & 1) * size, (i >> 1) * size);
    }
}
