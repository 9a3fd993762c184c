/*
 * Takes the player somewhere new between the monkey's moves. GoOn is called before each move and
 * returns at once until a random pause is over and the game can take orders. Then it starts a new
 * game from the menu or, in play, hands out gifts, starts a fight, goes to a thing and gives an
 * order there, or leaves for another level. What it does is noted with the monkey, so that a later
 * report shows it among the recent moves.
 */
using System.Numerics;
using Zelk.Engine;
using Zelk.Input;
using static Zelk.ContextMenuHUD;

namespace Zelk.RandomPlay;

/// <summary>Chance alone seldom leaves a place, so now and then it is taken to another one, with a full bag or among enemies.</summary>
sealed class Journey(Monkey monkey, Random random)
{
    const string Map = "WorldMap";

    /// <summary>Whoever clicks at once takes the order back.</summary>
    const int FramesToObey = 120;

    /// <summary>
    /// Sorted, because the file system promises no order and the same seed has to find the same
    /// list.
    /// </summary>
    static readonly string[] Levels = [.. Directory.GetDirectories(Path.Combine(Engine.Tests.ProjectFolder.Content, "Levels")).Select(x => Path.GetFileName(x)).Order(StringComparer.Ordinal)];

    /// <summary>
    /// A copy, since Leave shuffles it in place and Levels is shared.
    /// </summary>
    readonly string[] way = [.. Levels];
    double next;
    /// <summary>
    /// Raised by each turn taken in the menu and by each level that Leave picks.
    /// </summary>
    int at;

    static Game World => Game.World;

    public void GoOn()
    {
        // World is checked before its members are read. A refused call leaves next as it is, so
        // the following call tries again.
        if (Time.RealNow < next || World == null || World.PlayerCharacter is not { IsInited: true } player || World.IsLevelLoading || World.HUD.HasWaitState || (!World.IsMainMenuMode && (Time.Scale == 0 || World.Player!.LockInput)))
            return;
        next = Time.RealNow + random.Next(2, 14);
        if (World.IsMainMenuMode)
        {
            // The first time it looks around in the menu.
            if (at++ == 0)
                return;
            monkey.Note("a new game");
            monkey.Visit("new game");
            // Lessons stop every other game for a while.
            Preferences.Set("Disable tutorial", random.Next(2));
            if (App.Current.Scene.FindFirst<NewGameCreator>() is { } creator && creator != null)
                creator.Apply();
            else
                FirstLevel.Enter(random.Next(2) == 0);
            return;
        }
        if (player.IsDead)
            return;
        // Of twelve draws, 0 brings gifts, 1 a fight, 2 to 9 a thing, and 10 and 11 another level.
        // Where a guard fails, for instance on the world map, the draw ends in Leave too.
        switch (random.Next(12))
        {
            case 0:
                Fill(player.Character.Inventory);
                break;
            case 1 when World.GetAllCharacters().Where(x => !x.IsPlayer && !x.IsDead).ToArray() is { Length: > 0 } others:
                monkey.Note("a fight");
                monkey.Visit("fight");
                World.relationship.Set(player, others[random.Next(others.Length)], 0);
                foreach (var one in others.Take(3))
                    World.battle.ToBattle(one, false);
                World.battle.ToBattle(player, false);
                break;
            case > 1 and < 10 when App.Current.Scene.FindAll<EntityComponent>().Where(x => x != player && x is not ItemComponent).ToArray() is { Length: > 0 } things && !World.IsOnWorldMap:
                var thing = things[random.Next(things.Length)];
                player.Teleport(thing.Position + (Vector3.UnitX * 2), true, false);
                Order(thing);
                break;
            default:
                Leave();
                break;
        }
    }

    /// <summary>One of the things that the ring around it offers.</summary>
    void Order(EntityComponent thing)
    {
        var offered = GameInputActivityHelpers.GetEntityMenuParams(thing).Mask;
        // None is taken out by hand, since HasFlag is true for a zero value whatever the mask
        // holds.
        MenuType[] choices = [.. Enum.GetValues<MenuType>().Where(x => x != MenuType.None && offered.HasFlag(x))];
        if (choices.Length == 0 || !World.WaitInput(true))
            return;
        var choice = choices[random.Next(choices.Length)];
        monkey.Note($"{choice} {thing.Name}");
        GameInputActivityHelpers.HanleEntityMenuChoise(choice, thing);
        // Runs frames while GoOn is still at work, so the level or the player may be different
        // afterwards.
        monkey.Step(FramesToObey);
    }

    void Leave()
    {
        if (at % way.Length == 0)
            random.Shuffle(way);
        // The counter moves on even if this is the level the player is in, so the next call tries
        // another entry.
        var level = way[at++ % way.Length];
        if (level == World.LevelName)
            return;
        monkey.Note($"on to {level}");
        monkey.Visit(level);
        World.NextLevel(level, level == Map ? "_WorldMap" : "EnterPoint", true, false);
    }

    /// <summary>A few of whatever there is.</summary>
    void Fill(Inventory bag)
    {
        monkey.Note("gifts");
        foreach (var kind in (string[])["Item", "Weapon", "Ammo", "Consumable", "Uniform", "Explosive", "Memo"])
        {
            var folder = Path.Combine(Engine.Tests.ProjectFolder.Content, "Entities", kind);
            // Sorted for the same reason as the levels: the draw below must mean the same file
            // each time.
            string[] names = [.. Directory.GetFiles(folder, "*.asset").Select(x => Path.GetFileNameWithoutExtension(x)).Order(StringComparer.Ordinal)];
            var name = names[random.Next(names.Length)];
            if (ResourceManager.Load<ItemProto>($"Entities/{kind}/{name}", ResourceManager.EXT_ASSET) is not { } proto || proto == null || proto.CreateEntity() is not Item item)
                continue;
            // Only what can be stacked gets a random count, from 1 to 19; the rest keeps its own.
            if (item.Collectable)
                item.Count = random.Next(1, 20);
            bag.Add(item, true);
        }
        // The gifts came from nowhere, and Goods would report them if it still compared with its
        // earlier count.
        monkey.Forget();
    }
}
