using System.Numerics;

namespace Zelk;

/// <summary>Covers what the party has not seen of the world. What it left far behind grows hazy again.</summary>
public sealed class WorldMapFogOfWar : Component
{
    public const string FOG_OF_WAR_TEXTURE_NAME = "_FogOfWar";

    const int Columns = Game.FogOfWarMapX;
    const int Rows = Game.FogOfWarMapY;

    /// <summary>In cells of the grid, around the party.</summary>
    const int ClearSight = 20;

    /// <summary>How much the haze adds beyond that.</summary>
    const float Haze = 0.5f;

    readonly Color[] _pixels = new Color[Columns * Rows];

    /// <summary>Seconds of updates that show the fog as it is; later ones fade.</summary>
    public float waitTime = 1;

    /// <summary>Seconds between two updates, and how much of a change each of them shows.</summary>
    public float updateRate = 0.1f;

    [NonSerialized]
    Texture _texture = null!;

    [NonSerialized]
    float _nextUpdateTime;

    [NonSerialized]
    Material? _material;

    public void Invalidate(bool smooth)
    {
        var (player, grid) = (Game.World.PlayerCharacter, Pathfinder.Instance);
        if (player == null || grid == null)
            return;
        var (x, y) = Pathfinder.GetCell(player.Position);
        var fog = Game.World.FogOfWar;
        for (var i = 0; i < _pixels.Length; i++)
        {
            var (row, column) = (i / Columns, i % Columns);
            var alpha = fog[i] / 255f;
            if (row is 0 or Rows - 1 || column is 0 or Columns - 1)
                alpha = 1;
            else if (smooth)
            {
                var (across, along) = ((column * grid.Width / Columns) - x, (row * grid.Height / Rows) - y);
                if ((across * across) + (along * along) > ClearSight * ClearSight)
                    alpha = MathF.Min(1, alpha + Haze);
                alpha = Maths.Lerp(_pixels[i].A, alpha, updateRate);
            }
            _pixels[i] = _pixels[i] with { A = alpha };
        }
        _texture.SetPixels(_pixels);
    }

    protected override void OnStart()
    {
        _texture = new Texture(Columns, Rows);
        _material = Get<Renderer>().Exists(out var surface) ? surface.OwnMaterial() : null;
        if (_material != null)
            _material.Values.Set(FOG_OF_WAR_TEXTURE_NAME, _texture);
    }

    protected override void OnStep()
    {
        _nextUpdateTime -= Time.Delta;
        if (_nextUpdateTime > 0)
            return;
        _nextUpdateTime = updateRate;
        var smooth = waitTime <= 0;
        if (!smooth)
            waitTime -= Time.Delta;
        Invalidate(smooth);
    }

    protected override void OnDestroy()
    {
        if (_material != null)
            _material.Values.Set(FOG_OF_WAR_TEXTURE_NAME, (Texture?)null);
        if (_texture != null)
            _texture.Destroy();
    }
}
