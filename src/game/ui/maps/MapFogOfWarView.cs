/*
 * Softens the fog of the level or of the world into an alpha texture that the picture's material
 * reads. CheckFog does the work and makes the texture when there is none. It runs on enabling,
 * after a level has loaded, when the fog changes and when the map is switched. The texture
 * outlives disabling and goes with CleanUp.
 */
namespace Zelk;

/// <summary>Covers what nobody has seen of a map.</summary>
public sealed class MapFogOfWarView : Component
{
    Picture _fowImage = null!;
    Picture? _mask;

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
        // Made once together with its material; CleanUp sets it to null, so a later CheckFog makes
        // both anew.
        if (_texture == null)
        {
            _texture = new Texture(Game.FogOfWarMapX, Game.FogOfWarMapY, TextureFormat.Alpha);
            _fowImage.Material = new Material("Veil");
            _fowImage.Material.Values.Set("_FogOfWar", _texture);
        }
        if (_mask != null)
            _mask.Sprite = null;
    }

    public void CheckFog()
    {
        CheckTexture();
        var world = Game.World;
        var fog = _forceWorldMap ? world.LoadFogOfWar(world.GetWorldMapName) : world.FogOfWar;
        Fog.Soften(fog, _texture!.Bytes);
        _texture.MarkChanged();
    }

    public void CleanUp()
    {
        _fowImage.Material = null;
        if (_mask != null)
            _mask.Sprite = null;
        if (_texture != null)
            _texture.Destroy();
        _texture = null;
    }

    protected override void OnEnable()
    {
        GlobalEvents.AddListener<LevelLoaded>(HandleLevelChanged);
        Game.World.OnFoWChanged.Add(CheckFog);
        // Catches up with levels and fog that changed while nobody was listening.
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
