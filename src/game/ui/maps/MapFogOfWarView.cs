using System.Numerics;

namespace Zelk;

/// <summary>Covers what nobody has seen of a map.</summary>
public sealed class MapFogOfWarView : Component
{
    Picture _fowImage = null!;
    Picture? _mask;
    int _dimension = 64;

    [NonSerialized]
    Sprite? _sprite;

    [NonSerialized]
    Texture? _texture;

    [NonSerialized]
    bool _forceWorldMap;

    /// <summary>Shows the fog of the world instead of the level's.</summary>
    public void ShowWorldForce(bool flag)
    {
        _forceWorldMap = flag;
        CheckFog();
    }

    public void CheckTexture()
    {
        if (_texture == null)
            _texture = new Texture(_dimension, _dimension, TextureFormat.Alpha);
        if (_sprite == null)
            _fowImage.Sprite = _sprite = new Sprite(_texture, new Vector4(0, 0, Game.FogOfWarMapX, Game.FogOfWarMapY), Vector2.Zero);
        if (_mask != null)
            _mask.Sprite = null;
    }

    public void CheckFog()
    {
        CheckTexture();
        var world = Game.World;
        var fog = _forceWorldMap ? world.LoadFogOfWar(world.GetWorldMapName) : world.FogOfWar;
        fog.AsSpan(0, Math.Min(fog.Length, _texture!.Bytes.Length)).CopyTo(_texture.Bytes);
        _texture.MarkChanged();
    }

    public void CleanUp()
    {
        _fowImage.Sprite = null;
        if (_mask != null)
            _mask.Sprite = null;
        if (_sprite != null)
            _sprite.Destroy();
        if (_texture != null)
            _texture.Destroy();
        (_sprite, _texture) = (null, null);
    }

    protected override void OnEnable()
    {
        GlobalEvents.AddListener<LevelLoaded>(HandleLevelChanged);
        Game.World.OnFoWChanged.Add(CheckFog);
        CheckFog();
    }

    protected override void OnDisable()
    {
        GlobalEvents.RemoveListener<LevelLoaded>(HandleLevelChanged);
        Game.World.OnFoWChanged.Remove(CheckFog);
    }

    protected override void OnDestroy() => CleanUp();

    void HandleLevelChanged(LevelLoaded loaded) => CheckFog();
}
