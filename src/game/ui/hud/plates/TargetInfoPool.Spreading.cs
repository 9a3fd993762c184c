using System.Numerics;

namespace Zelk;

/// <summary>Keeps plates apart: in a melee they would otherwise lie over each other.</summary>
public sealed partial class TargetInfoPool
{
    /// <summary>How many foes have room for their words on a phone, where letters are large. The others show bars until they are chosen.</summary>
    const int MostWords = 4;

    /// <summary>In the order in which they choose their places.</summary>
    readonly List<TargetInfoHUD> shown = [];

    readonly FreeArea free = new();

    /// <summary>For whatever else floats over the world: it may cover mere bars, but not what is read before a shot.</summary>
    internal void TakePlaces(FreeArea area)
    {
        foreach (var plate in shown)
            plate.TakePlace(area, floats: plate.IsBrief);
    }

    protected override void OnAfterStep()
    {
        var camera = Camera.Main;
        if (shown.Count == 0 || camera == null)
            return;
        var hovered = FindHovered(camera, Engine.Input.Pointer);
        foreach (var plate in shown)
            (plate.IsHovered, plate.IsCrowded) = (plate == hovered, DeviceMetrics.IsDevicePhone && CountNearer(plate) >= MostWords);
        free.Begin(camera);
        Order();
        foreach (var plate in shown)
            plate.Settle(camera, free);
    }

    /// <summary>Of the foes.</summary>
    int CountNearer(TargetInfoHUD than)
    {
        if (!Game.World.PlayerCharacter.Exists(out var player))
            return 0;
        var (count, distance) = (0, Vector3.DistanceSquared(player.Position, than.SceneObject.Position));
        foreach (var plate in shown)
            if (!plate.IsFriend && Vector3.DistanceSquared(player.Position, plate.SceneObject.Position) < distance)
                count++;
        return count;
    }

    /// <summary>Whose plate the pointer is on, or else their body; of several the one in front.</summary>
    TargetInfoHUD? FindHovered(Camera camera, Vector2 pointer)
    {
        TargetInfoHUD? found = null;
        foreach (var plate in shown)
        {
            if (plate.Covers(camera, pointer))
                return plate;
            if (plate.Owner is not CharacterComponent who || (found != null && found.Height < plate.Height))
                continue;
            var (middle, half) = FreeArea.BodyOf(who, camera);
            var off = Vector2.Abs(pointer - middle) - half;
            if (off.X <= 0 && off.Y <= 0)
                found = plate;
        }
        return found;
    }

    /// <summary>Hardly anything changes from frame to frame, and plates at the same height keep their order, so that none flickers.</summary>
    void Order()
    {
        for (var i = 1; i < shown.Count; i++)
            for (var j = i; j > 0 && IsBefore(shown[j], shown[j - 1]); j--)
                (shown[j], shown[j - 1]) = (shown[j - 1], shown[j]);
    }

    /// <summary>The one that is pointed at stays below the pointer, and mere bars make way for words.</summary>
    static bool IsBefore(TargetInfoHUD one, TargetInfoHUD other)
    {
        var (first, second) = (RankOf(one), RankOf(other));
        return first == second ? one.Height < other.Height : first < second;

        static int RankOf(TargetInfoHUD plate) => plate.IsPointedOut ? 0 : plate.IsBrief ? 2 : 1;
    }
}
