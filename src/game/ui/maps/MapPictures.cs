using System.Numerics;

namespace Zelk;

/// <summary>The pictures of levels from above, and where on them things are.</summary>
static class MapPictures
{
    public const string Folder = "UI/Minimap/";

    /// <summary>Paper for what nobody has surveyed.</summary>
    public const string Unknown = Folder + "NoMap";

    /// <summary>Comes with the level's picture, or with the one that says there is none.</summary>
    public static void Load(string? level, Action<Sprite?> onLoaded) =>
        ResourceManager.LoadAsync<Sprite>(string.IsNullOrEmpty(level) ? Unknown : Folder + level, ResourceManager.EXT_TEXTURE_JPG, sprite =>
        {
            if (sprite != null)
                onLoaded(sprite);
            else
                ResourceManager.LoadAsync(Unknown, ResourceManager.EXT_TEXTURE_JPG, onLoaded);
        });

    public static void Release(Sprite? sprite) => ResourceManager.Release(sprite, true);

    /// <summary>A place in the level as a part of its map, 0 to 1.</summary>
    public static Vector2 ToMap(Vector3 place) =>
        Pathfinder.Instance.Exists(out var grid) ? new Vector2(place.X, place.Z) / Pathfinder.CellSize / new Vector2(grid.Width, grid.Height) : default;

    /// <summary>The party's place in the world as a part of its map.</summary>
    public static Vector2 ToWorldMap(int[] worldSize) =>
        worldSize is [> 0, > 0] ? Game.World.m_WorldPos / Pathfinder.CellSize / new Vector2(worldSize[0], worldSize[1]) : default;

    /// <summary>
    /// Sends the player to a point of the level's map, counted from its middle in parts of its size. Nobody runs blindly
    /// through a fight.
    /// </summary>
    public static bool Walk(Vector2 point)
    {
        var grid = Pathfinder.Instance;
        if (grid == null || Game.World.battle.InBattle || Game.World.Player is not { } player
            || grid.FindNodeByCell((int)MathF.Floor((point.X + 0.5f) * grid.Width), (int)MathF.Floor((point.Y + 0.5f) * grid.Height)) is not { } cell)
            return false;
        player.MoveTo(cell.GetPosition(), 0, true);
        return true;
    }

    public static SceneObject MakeVehicle(SceneObject under) =>
        ResourceManager.Load<Template>("UI/Prefabs/CarStop", ResourceManager.EXT_TEMPLATE)!.Instantiate(under);

    /// <summary>Where the party's vehicle is parked, in lower case; empty when there is none or somebody drives it.</summary>
    public static string FindVehicle() => Game.World.Vehicle is { drive: false } parked ? parked.location.ToLowerInvariant() : "";
}
