using static Zelk.ContextMenuHUD;

namespace Zelk.Input;

/// <summary>What a tap on something offers and does.</summary>
public static partial class GameInputActivityHelpers
{
    static readonly int TERRAIN_LAYER_MASK = Layers.Find("Terrain");
    static readonly int LEVEL_LAYER_MASK = Layers.Find("Level");

    static PlayerHUD Hud => Game.World.HUD;

    static CharacterComponent Player => Game.World.PlayerCharacter!;

    static bool InBattle => Game.World.battle.InBattle;

    public static bool IsGroundLayer(int layer) => layer == TERRAIN_LAYER_MASK || layer == LEVEL_LAYER_MASK;

    /// <summary>A roof or wall hides what is inside while nobody of the party is.</summary>
    public static float CheckOverlapDistance(SceneObject hit, float distance, float nearest) =>
        hit.Get<AutoOverlap>().Exists(out var cover) && cover.OverlapInsideObjects ? MathF.Min(distance, nearest) : nearest;

    /// <summary>Whether the new one takes the old one's place: the living before things, the nearer before the farther, and emptied bodies last.</summary>
    public static bool CompareCandidates(EntityComponent? oldCandidate, float oldDistance, EntityComponent newCandidate, float newDistance, bool allowPlayer)
    {
        var isNearer = newDistance < oldDistance;
        var old = oldCandidate as CharacterComponent;
        if (newCandidate is not CharacterComponent character)
            return oldCandidate == null || (isNearer && (old == null || old.IsDead));
        if (!allowPlayer && character == Player)
            return false;
        if (old == null)
            return true;
        return old.IsDead ? isNearer || old.Character.Inventory.IsEmpty : isNearer && !character.IsDead;
    }

    public static bool CheckEnemy(CharacterComponent c1, CharacterComponent c2) => c1.IsEnemy(c2) || c2.IsEnemy(c1);

    /// <summary>Shows where the player would go; asked again for the same cell, or forced, the player goes.</summary>
    public static void SetMovePoint(Node? node, bool forceMove)
    {
        var (chosen, approved) = (Hud.highlightedMovePoint, Hud.approvedMovePoint);
        if (node is null)
        {
            chosen.SetActive(false);
            approved.SetActive(false);
            return;
        }
        var place = node.GetPosition();
        if (!forceMove && (!chosen.SceneObject.Active || !IsSame(chosen.GetPosition(), place)))
        {
            chosen.SetPosition(place);
            chosen.SetActive(true);
            return;
        }
        Game.World.Player!.MoveTo(place, 0, true);
        if (!Player.HasPath && (Player._cell.X, Player._cell.Y) != (node.x, node.y) && Player.Character.WeightPenalty?.Level != ConditionLevel.Critical)
            Hud.Refuse("notification.you.cantget", place);
        approved.SetPosition(place);
        approved.SetActive(true);
        approved.StartBlinking();
        chosen.SetActive(false);
        Hud.cellMarker.ShowApCost(false);
        Hud.cellMarker.Clear();
    }

    /// <summary>The player's character can still do something with its hands.</summary>
    public static bool UseAllowed(EntityComponent wanted)
    {
        if (!InBattle || !Game.World.battle.IsOwnTurn(Player) || Player.Character.AP > 1)
            return true;
        Hud.Refuse("notification.battle.out.ap", wanted);
        return false;
    }

    /// <summary>Sends the best lockpick of the party.</summary>
    public static bool AskHelpToTeamMateWithLockpick(LockerComponent locker)
    {
        CharacterComponent? best = null;
        foreach (var mate in Game.World.GetAllTeamMates())
            if (!mate.IsDead && mate.IsHuman && mate.Character.Stats.Lockpick > (best == null ? 0 : best.Character.Stats.Lockpick))
                best = mate;
        if (best == null)
            return false;
        best.Lockpick(locker);
        return true;
    }

    // The marker floats a little above its place, which costs the last digits.
    static bool IsSame(System.Numerics.Vector3 a, System.Numerics.Vector3 b) => System.Numerics.Vector3.DistanceSquared(a, b) < 1e-4f;
}
