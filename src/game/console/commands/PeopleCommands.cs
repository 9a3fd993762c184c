/*
 * Changes, spawns, stuns, kills and revives characters at the console's word. Handlers find their
 * character in one of three ways, which differ in how they fail: Find throws, FindActive returns a
 * text to show, and Target and UnderPointer give null. Load fetches prototypes and throws when one
 * is missing, so its result needs no null check. Swap goes further than the rest: it exchanges
 * roles and then saves and reloads the game to make them take effect.
 */
using System.Numerics;
using Zelk.SaveLoad;
using static Zelk.Character;

namespace Zelk;

/// <summary>What the console does to people and animals: to those with a name, or to whoever stands under the pointer.</summary>
static class PeopleCommands
{
    /// <summary>
    /// Swap writes this slot and reads it straight back, so each successful save replaces what the
    /// slot held.
    /// </summary>
    const int SwapSlot = -100;
    const string NoComponent = "CharacterComponent is empty";

    static Game Game => Game.World;

    static CharacterComponent Player => Game.PlayerCharacter!;

    public static string? AddEffect(ConsoleCommand command)
    {
        if (command.args is not [var effect, var name, ..])
            return "Usage example:<color=green> AddEffect effect_name character_name</color> Example: AddEffect Vodka Fidel";
        var proto = ResourceManager.Load<EffectProto>("Entities/Effect/" + effect, ResourceManager.EXT_ASSET);
        if (proto == null)
            return $"Wrong effect \"{effect}\" name";
        // A null answer from FindActive means that who is set, which is what allows the "!" below.
        if (FindActive(name, out var who) is { } failure)
            return failure;
        who!.BeginEffect(proto, null);
        return null;
    }

    public static string? Panic(ConsoleCommand command)
    {
        if (command.args.Length == 0)
            return "Usage example:<color=green> Panic character_name</color> Example: Panic Wolfter";
        if (FindActive(command.args[0], out var who) is { } failure)
            return failure;
        // The entity is tested before Character is touched, so a component without one ends in a
        // message.
        if (who!.Entity is null)
            return "Character.Stats is empty";
        who.Character.PanicLeft = 5;
        return null;
    }

    public static string? KillAll(ConsoleCommand command)
    {
        var spares = command.GetStringValue(0) == "skipTeammates";
        // The player is spared with or without the argument; teammates are spared only for
        // "skipTeammates" in exactly that spelling. HP is set directly, without a Hit.
        foreach (var who in Game.GetAllCharacters())
            if (!who.IsPlayer && !(spares && who.IsTeamMate))
                who.Character.HP = 0;
        return null;
    }

    public static string? ResetCreature(ConsoleCommand command)
    {
        if (command.args is not [var name, var creature, ..])
            return "Usage example:<color=green> ResetCreature ObjectName CreatureName [name]</color>  Example: ResetCreature Player BaseFemale6";
        // Both the lookup and the load come before the assignment, so a wrong name of either kind
        // throws and leaves the character unchanged.
        Find(name).Character.Prototype = Load<CreatureProto>("Creature", creature);
        return null;
    }

    public static string? SpawnCharacter(ConsoleCommand command)
    {
        if (command.args is not [var creature, var character, ..])
            return "Usage example:<color=green> SpawnCharacter creatureName charName [name]</color>  Example: SpawnCharacter BaseMale2 Village_WallGuard Fedot";
        // Both prototypes are loaded before the template is instantiated, so a mistyped name
        // leaves no half-made character in the scene.
        var proto = Load<CreatureProto>("Creature", creature);
        var entity = (Character)proto.CreateEntity()!;
        entity.CharProto = Load<CharacterProto>("Character", character);
        var made = proto.Template!.Instantiate(Game.GetPointOnTerrainByCursor(), Quaternion.Identity);
        // The new object gets the entity prepared above, which already carries its CharProto.
        made.Get<EntityComponent>()!.SetEntity(entity);
        // The name is set only with exactly three arguments; a name of two words makes four and is
        // dropped.
        if (command.args.Length == 3)
            made.Name = command.args[2];
        return null;
    }

    public static string? ResetCharacter(ConsoleCommand command)
    {
        if (command.args.Length == 0)
            return null;
        var stats = Find(command.args[0]).Character.GetProtoStats()!;
        // SetAll puts the primary values and skill bonuses to 1, and the loop below then leaves
        // 999 points of each free kind to spend.
        PlayerCommands.SetAll(stats, 1, 1);
        foreach (var free in new[] { stats.FreeStatPointsObservable, stats.FreeSkillPointsObservable, stats.FreeSpecPointsObservable })
            free.Set(999);
        return null;
    }

    public static string? StunCharacter(ConsoleCommand command)
    {
        if (command.args.Length == 0)
            return "Usage example:<color=green> StunCharacter charName</color>  Example: StunCharacter Player ";
        var who = Find(command.args[0]);
        // The counter and the animation are set by hand here, whereas Stun sends a Hit through
        // Damage.
        who.Character.StunLeft = 3;
        who.SetAnimTrigger("Stun");
        return null;
    }

    public static string? Stun(ConsoleCommand command)
    {
        var who = Target(command);
        if (who == null)
            return "Fail!";
        // The stun travels inside a hit from the player, so it takes the same way through Damage
        // as other hits.
        who.Damage(new Hit(0, Player.Position, Player, CharacterComponent.Aim.Torso) { StunTurns = 2 });
        return who.Name + " stunned for 2 turns";
    }

    public static string? Doll(ConsoleCommand command)
    {
        var who = UnderPointer();
        // The push points from the player towards the target. Normalizing takes the distance out
        // of it, so the strength is the argument alone, or 10 without one.
        if (who != null)
            who.RagdollDebugForce(Vector3.Normalize(who.Position - Player.Position) * (command.args.Length == 0 ? 10 : command.GetFloatValue(0)));
        return null;
    }

    public static string? Kill(ConsoleCommand command)
    {
        var who = Target(command);
        if (who != null)
            who.Character.HP = 0;
        return null;
    }

    public static string? ReCall(ConsoleCommand command)
    {
        var found = Named(command.args[0]);
        if (found == null)
            return null;
        (found.Character.HP, found.Character.InDead) = (100, false);
        found.Remains.Rise();
        return null;
    }

    /// <summary>The player goes on as whoever stands there, once the scene was made anew from a save.</summary>
    public static string? Swap(ConsoleCommand command)
    {
        var who = UnderPointer();
        if (who == null)
            return null;
        // The player's character and the other's role are kept before anything changes, since both
        // are needed to undo the exchange.
        var (player, role) = (Player.Character, who.Character.Caps.Value);
        who.Character.Caps.Set(CharacterCaps.Player);
        player.Caps.Set(role);
        // Loading is tried only if saving succeeded. The save has to come after the roles change,
        // because the load rebuilds the game from it.
        if (SaveGameLogic.SaveGame(Game, SwapSlot, false) && LoadGameLogic.LoadGame(Game, SwapSlot))
            return null;
        // Reached when either step returns false; both roles go back to what they were.
        who.Character.Caps.Set(role);
        player.Caps.Set(CharacterCaps.Player);
        return "Fail! The game could not be saved.";
    }

    public static string? KnowAllNames(ConsoleCommand command)
    {
        foreach (var who in Game.GetAllCharacters())
            who.Character.AddKey(GameConstants.KEY_SHOWNAME);
        return null;
    }

    /// <summary>A prototype that must be there: without it the command ends, and says why.</summary>
    internal static T Load<T>(string kind, string name) where T : DataAsset
    {
        // Kind "Creature" and name "BaseMale2" give the path Entities/Creature/BaseMale2.
        var found = ResourceManager.Load<T>($"Entities/{kind}/{name}", ResourceManager.EXT_ASSET);
        return found == null ? throw new ArgumentException($"There is no '{name}' in Entities/{kind}.") : found;
    }

    /// <summary>
    /// A missing object and an object without a CharacterComponent both come out as null, so
    /// callers can't tell them apart.
    /// </summary>
    static CharacterComponent? Named(string name) => GameUtils.FindHierarchicalObject(name).Exists(out var found) ? found.Get<CharacterComponent>() : null;

    static CharacterComponent Find(string name)
    {
        var found = Named(name);
        return found == null ? throw new ArgumentException($"There is no character '{name}'.") : found;
    }

    /// <summary>What is wrong with the name, or nothing.</summary>
    static string? FindActive(string name, out CharacterComponent? who)
    {
        // The two failures are told apart here: no such object, or an object that is no character.
        // On either one who is null.
        var found = GameUtils.FindInLevel(name);
        who = found == null ? null : found.Get<CharacterComponent>();
        return found == null ? $"Wrong character \"{name}\" name" : who == null ? NoComponent : null;
    }

    /// <summary>
    /// An argument decides alone: if nobody has that name the result is null, and the pointer is
    /// not tried instead.
    /// </summary>
    static CharacterComponent? Target(ConsoleCommand command) => command.args.Length > 0 ? Named(command.args[0]) : UnderPointer();

    static CharacterComponent? UnderPointer()
    {
        // The ray gives a point, the point a grid cell, and the cell's busyId the character. What
        // counts is therefore who occupies the cell that was hit, not whose model the ray touched.
        // Any step that finds nothing gives null.
        var (camera, grid) = (Camera.Main, Pathfinder.Instance);
        return camera != null && grid != null && Physics.Ray(camera.ScreenToRay(Engine.Input.Pointer), out var hit) && grid.FindNode(hit.Point) is { } cell
            ? Game.FindCharacterById(cell.busyId)
            : null;
    }
}
