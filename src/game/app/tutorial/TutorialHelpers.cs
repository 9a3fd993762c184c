using System.Numerics;

namespace Zelk;

public static class TutorialHelpers
{
    /// <summary>The player has seen this step, in this game or in the one that was loaded.</summary>
    public static bool CheckStepCompletition(string id) =>
        Game.World.PlayerCharacter.Exists(out var player) && player.Entity is { } entity && entity.HasKey(FinishedKey(id));

    /// <summary>The first of those that are equally near; none in an empty list.</summary>
    public static T? GetNearestToPlayer<T>(List<T> items) where T : class, ITutorialItem
    {
        var from = Game.World.PlayerCharacter.Exists(out var player) ? player.Position : Vector3.Zero;
        var (nearest, least) = ((T?)null, float.PositiveInfinity);
        foreach (var item in items)
        {
            var place = item.GetTransform();
            if (place == null)
                continue;
            var distance = Vector3.DistanceSquared(place.Position, from);
            if (distance < least)
                (nearest, least) = (item, distance);
        }
        return nearest;
    }

    /// <summary>No canvas around it is switched off.</summary>
    internal static bool IsShown(SceneObject control)
    {
        for (var at = control; at != null; at = at.Parent)
            if (at.Get<Canvas>().Exists(out var canvas) && !canvas.Enabled)
                return false;
        return control.ActiveInHierarchy;
    }

    /// <summary>Screens can be looked at without a game, and then nobody teaches.</summary>
    /// <param name="after">The lesson that leaves it out; none for what is there at once.</param>
    internal static void Register(ITutorialItem item, string after = "")
    {
        if (Game.World == null)
            return;
        if (after.Length > 0)
            Game.World.TutorialController.RegisterAfter(after, item);
        else
            Game.World.TutorialController.RegisterItem(item);
    }

    internal static void Unregister(ITutorialItem item)
    {
        if (Game.World != null)
            Game.World.TutorialController.UnregisterItem(item);
    }

    internal static string FinishedKey(string id) => $"tutorial_{id}_finished";
}
