using System.Numerics;

namespace Zelk;

public sealed partial class Game
{
    [NonSerialized]
    long _uniqueID;

    [NonSerialized]
    string _worldMapID = "";

    public bool IsMainMenuMode => mLevelName is null or MainScene;

    public bool IsPrologueMode => mLevelName == "Beginning";

    public bool IsTutorialMode => mLevelName == "TrainingCamp";

    public string GetWorldMapName => "WorldMap" + _worldMapID;

    public string GetWorldMapShortId => _worldMapID;

    public bool IsOnWorldMap =>
        mLevelName is { } level && level.StartsWith("WorldMap", StringComparison.Ordinal) && level.AsSpan("WorldMap".Length).SequenceEqual(_worldMapID);

    public void SetWorldMapID(string id) => _worldMapID = id;

    /// <summary>In cells of the world map.</summary>
    public void SetWorldPos(int x, int y) => m_WorldPos = new Vector2(x, y) * Pathfinder.CellSize;

    /// <summary>Keeps where on the world map the player stands.</summary>
    public void UpdateWorldPos()
    {
        if (PlayerCharacter.Exists(out var player))
            m_WorldPos = new Vector2(player.Position.X, player.Position.Z);
    }

    /// <summary>Never given out before, and above every world time that has passed.</summary>
    public long GetUniqueID() => _uniqueID = Math.Max(_uniqueID, worldTime.Time) + 1;

    public static float GramsToKg(int grams) => grams * 0.001f;

    /// <summary>How far details of the ground are drawn, which depends on how far the camera goes.</summary>
    public void UpdateTerrainDrawDetailDistance()
    {
        var found = GameUtils.FindInLevel("Terrain");
        var ground = found == null ? null : found.Get<Terrain>();
        if (ground == null)
            return;
        if (cameraControl == null)
        {
            ground.DetailObjectDistance = 90;
            return;
        }
        ground.BasemapDistance = cameraControl.distanceMax * 3;
        ground.DetailObjectDistance = cameraControl.distanceMax * (cameraControl.isometric ? 4 : 3);
    }

    /// <summary>The player has received an item, however it came.</summary>
    public void OnPlayerTakeItem(Item item)
    {
        gameEvents.OnPlayerTakeItem(item);
        Services.CheckAchievementCollectItem(item);
        TutorialController.HandleEvent(TutorialEvent.PlayterItemReceived);
    }
}
