using System.Numerics;

namespace Zelk;

/// <summary>Where the party stands in a new level, and what becomes of its car.</summary>
sealed partial class LevelChange
{
    /// <summary>An entrance that stands for the party's place on the map of the world.</summary>
    const string WorldMapEntrance = "_WorldMap";

    const string PlaceKey = "FOUND_";

    const string VehicleExit = "OutVehiclePoint";

    /// <summary>Puts the party where it arrives, and tells where that was.</summary>
    string Enter(string entrance, string left)
    {
        game.UpdateTerrainDrawDetailDistance();
        game.PartyVehicle.RemoveIfElsewhere();
        HarmMap.Draw();
        if (game.Player is not null)
            foreach (var mate in game.GetAllTeamMates())
                mate.OnLevelIn();
        if (entrance.Length > 0)
            entrance = ParkVehicle(entrance, left);
        if (game.PlayerCharacter.Exists(out var player))
        {
            if (entrance.Length > 0)
                PlacePlayer(player, entrance);
            player.ReSpawn();
        }
        // A save doesn't tell how the player had turned the view, and what was seen last may have been another level.
        if (entrance.Length == 0 && game.cameraControl.Exists(out var camera))
            camera.SetOrientX(0);
        game.ShowTeamMate(entrance.Length > 0, entrance.Length > 0 && game.IsOnWorldMap);
        if (game.Player is { } control)
            control.CameraSnap = true;
        return entrance;
    }

    /// <summary>Who arrives by car leaves it where the level wants it. Tells where the party arrives then.</summary>
    string ParkVehicle(string entrance, string left)
    {
        if (game.Vehicle is not { } vehicle)
            return entrance;
        var scene = App.Current.Scene;
        if (vehicle.drive)
        {
            if (game.IsOnWorldMap || scene.Find("EnterVehiclePointBattle") != null)
                return entrance;
            var park = scene.Find("EnterVehiclePoint");
            if (park == null)
                park = scene.Find(entrance);
            if (park == null)
                return entrance;
            // Entrances are written on the level's own plane, and some ground rises above it.
            var ground = Pathfinder.Instance.Exists(out var grid) ? grid.FindNode(park.Position) : null;
            game.VehicleEject(ground is null ? park.Position : park.Position with { Y = ground.GetPosition().Y }, park.Rotation);
            return VehicleExit;
        }
        if (entrance != WorldMapEntrance || left != vehicle.location || game.GetWorldMapShortId != vehicle.worldmapId)
            return entrance;
        game.VehicleEject(new Vector3(game.m_WorldPos.X, 0, game.m_WorldPos.Y), Quaternion.Identity);
        return VehicleExit;
    }

    /// <summary>The statistics count each place once, also one that begins anew with each visit.</summary>
    void CountPlace(string level)
    {
        if (game.IsOnWorldMap || !game.PlayerCharacter.Exists(out var player) || player!.Character.HasKey(PlaceKey + level))
            return;
        player.Character.AddKey(PlaceKey + level);
        player.Character.results.AddData(CharacterResults.Data.Locations, 1);
    }

    void PlacePlayer(CharacterComponent player, string entrance)
    {
        var point = GameUtils.FindInLevel(entrance);
        if (entrance == WorldMapEntrance)
            player.Position = new Vector3(game.m_WorldPos.X, 0, game.m_WorldPos.Y);
        else if (point != null)
        {
            (player.Position, player.SceneObject.Rotation) = (point.Position, point.Rotation);
            AimCamera(point);
        }
        AimCamera(GameUtils.FindInLevel(entrance + ".Camera"));
    }

    void AimCamera(SceneObject? from)
    {
        if (game.cameraControl == null || from == null)
            return;
        game.cameraControl.SetOrientX(from.Euler.Y);
        game.cameraControl.SetPosition(from.Position);
    }
}
