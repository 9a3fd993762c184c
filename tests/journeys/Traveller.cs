using System.Numerics;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Zelk.SaveLoad;
using Zelk.Tests;

namespace Zelk.Journeys;

/// <summary>
/// Plays the story without a window, and does with it what a player could: walks, talks, takes, trades, fights, eats and
/// sleeps. Whoever dies begins again where the last step began.
/// </summary>
public sealed partial class Traveller : IDisposable
{
    const int Slot = 9;
    const int MostTries = 6;
    const int Hungry = 700;
    const float Near = 4;

    readonly App app;
    double seconds;

    public Traveller(string who, Game.GameDifficult difficulty, int seed)
    {
        DataTypes.Add(typeof(Game).Assembly);
        app = new App(new HeadlessHost(), ProjectFolder.Content);
        GlobalEvents.AddListener<LevelLoaded>(ShutRoads);
        Rand.Seed(seed);
        Scenes.Load("MainMenu");
        Until(() => Game.World is { PlayerCharacter.IsInited: true }, 5, "the game doesn't start");
        World.SetGameDifficult(difficulty);
        FirstLevel.Enter(false);
        Until(() => World.LevelName == "TrainingCamp" && !World.IsLevelLoading, 10, "no first level");
        Player.LoadEntity(app.Assets.Load<TextAsset>("UI/MainMenu/Ready/" + who)!.Text);
        Player.Character.GetProtoStats()!.PerksObservable.Add(CharacterStats.Perk.Prologue);
        Until(() => World.WaitInput(false), 10, "nobody may play");
    }

    public static Game World => Game.World;

    public static CharacterComponent Player => World.PlayerCharacter!;

    public int Deaths { get; private set; }

    public int Experience => Player.Character.GetProtoStats()!.ExperiencePointsObservable.Value;

    public int Level => Player.Character.GetProtoStats()!.GetValueObservable(CharacterStats.Stat.Level).Value;

    public double Hours => (World.worldTime.Time - FirstLevel.Begin) / (double)WorldTime.HourInMs;

    public int Hunger => Player.Character.HungerAddiction!.Value;

    public event Action<string>? Noted;

    public void Note(string place) => Noted?.Invoke(place);

    static Inventory Bag => Player.Character.Inventory;

    public static int Count(params string[] things) => Bag.GetItems().Where(x => things.Contains(x.Prototype!.Name)).Sum(x => x.Count);

    public static int Cartridges => Bag.GetItems().OfType<Ammo>().Sum(x => x.Count);

    public void Dispose()
    {
        GlobalEvents.RemoveListener<LevelLoaded>(ShutRoads);
        app.Dispose();
    }

    /// <summary>A part of the way. Dead, the traveller loads the game and tries it again.</summary>
    public void Do(Action part)
    {
        Save();
        for (var left = MostTries; ; left--)
            try
            {
                part();
                Rest();
                return;
            }
            catch (DeadException) when (left > 1)
            {
                Deaths++;
                LoadGameLogic.LoadGame(World, Slot);
                app.RunUntil(() => !World.IsLevelLoading && World.PlayerCharacter is { IsInited: true, IsDead: false }, 20);
                app.RunFrames(30);
            }
    }

    /// <summary>Over the map of the world. Whom one may meet there is tried apart.</summary>
    public void Go(string level)
    {
        if (!World.IsOnWorldMap)
        {
            World.NextLevel("WorldMap", "_WorldMap", true, false);
            Until(() => World.IsOnWorldMap && !World.IsLevelLoading, 10, "no map");
            Wait(0.3);
        }
        app.Scene.FindFirst<WorldMapView>()!.OnMapClick(level);
        Until(() => Undisturbed() && !Player.HasPath, 200, $"nobody arrives at {level}");
        World.NextLevel(level, "EnterPoint", false, false);
        Until(() => World.LevelName == level && !World.IsLevelLoading, 10, $"{level} stays shut");
        Wait(0.5);
    }

    /// <summary>Goes on waiting as long as it gets ahead: somebody may have sat down where the way ends.</summary>
    void Arrive(Func<bool> isThere, string otherwise)
    {
        var (stood, since) = (Player.Position, seconds);
        Until(() =>
        {
            if (isThere() || !Player.HasPath)
                return true;
            if (Player.Position != stood)
                (stood, since) = (Player.Position, seconds);
            return seconds > since + 5;
        }, 90, otherwise);
    }

    /// <summary>From one lesson to the next.</summary>
    public void Leave(string exit, string level)
    {
        Find(exit).Get<LevelExit>()!.Enabled = true;
        var way = Find(exit).Position;
        Walk(way);
        if (!World.IsLevelLoading && World.LevelName != level)
            World.Player!.MoveTo(way, 0, true);
        Until(() => World.LevelName == level && !World.IsLevelLoading, 15, $"no way to {level}");
        Wait(0.5);
    }

    public void Walk(Vector3 place)
    {
        // A fight on the way ends the walk.
        for (var left = 6; left > 0 && !World.IsLevelLoading && Distance(place) > Near; left--)
        {
            World.Player!.MoveTo(place, 1, true);
            Wait(0.1);
            Arrive(() => World.IsLevelLoading, $"no way to {place}");
        }
    }

    /// <summary>Answers by their keys in a file of texts, or in another one after a "#". One after a "?" is only given when it is offered.</summary>
    public void Talk(string with, string file, params string[] answers)
    {
        var dialog = World.HUD.Dialog;
        // A fight on the way ends the walk.
        for (var left = 8; left > 0 && !dialog.InDialog; left--)
        {
            Player.Use(Find(with).Get<CharacterComponent>()!);
            Wait(0.5);
            Arrive(() => dialog.InDialog, $"no way to {with}");
            Wait(0.7);
        }
        Until(() => dialog.InDialog, 1, $"{with} doesn't talk");
        Say(file, answers);
    }

    public void Say(string file, params string[] answers)
    {
        var dialog = World.HUD.Dialog;
        foreach (var answer in answers)
        {
            Wait(0.4);
            var text = answer.Length == 0 ? Localization.Localize("dialogmenu.continue") : Localization.Translate(answer[0] == '#' ? answer : $"#{file}.{answer.TrimStart('?')}");
            if (!answer.StartsWith('?') || (dialog.InDialog && Answers.Find(text) >= 0))
                Answers.Choose(text);
        }
        Until(() => !dialog.InDialog, 5, $"the talk of {file} goes on after '{answers[^1]}'");
    }

    /// <summary>Everything out of a chest or a body; of what belongs to somebody as a thief does.</summary>
    public bool Take(string from)
    {
        var holder = Find(from).Get<EntityComponent>()!;
        Walk(holder.Position);
        var (goods, owners) = holder.Entity switch
        {
            Chest chest => (chest.Inventory, chest.fraction),
            Character body => (body.Inventory, ""),
            _ => throw new InvalidOperationException($"{from} holds nothing"),
        };
        if (!Player.TrySteal(owners))
            return false;
        foreach (var item in goods.GetItems().ToArray())
        {
            goods.Remove(item);
            Bag.Add(item, true);
        }
        if (holder is CharacterComponent dead)
            foreach (var weapon in dead.Character.MainItem.OfType<Weapon>().Where(x => x.Prototype!.HasModel).ToArray())
                Bag.Add(weapon, true);
        return true;
    }

    public void Use(string thing)
    {
        World.Player!.DefultMenuAction = ContextMenuHUD.MenuType.Use;
        Find(thing).Get<InteractiveComponent>()!.Use(Player);
        Wait(8);
    }

    /// <summary>People sleep at night.</summary>
    public void AwaitDay()
    {
        while (!World.worldTime.InDayTime || World.worldTime.Hours % 24 < 7)
            World.ScrollTime(WorldTime.HourInMs, true);
        Wait(2);
    }

    /// <summary>Thieves do their work while people sleep.</summary>
    public void AwaitNight()
    {
        while (World.worldTime.Hours % 24 != 23)
            World.ScrollTime(WorldTime.HourInMs, true);
        Wait(20);
    }

    /// <summary>Through a door, with its code or with patience.</summary>
    public void Enter(string door)
    {
        var leaf = Find(door).Get<DoorComponent>()!;
        Walk(leaf.Position);
        if (Count("Memo_Code") > 0)
            leaf.door!.lockLevel = 0;
        else
            Pick(door);
        leaf.Use(Player);
        Wait(3);
    }

    /// <summary>Tries a lock until it gives way, for as long as a player would.</summary>
    public void Pick(string what)
    {
        var lockable = Find(what).Get<LockerComponent>()!;
        Walk(lockable.Position);
        for (var left = 40; left > 0 && lockable.locker!.lockLevel > 0; left--)
        {
            Player.Lockpick(lockable);
            Wait(4);
        }
        if (lockable.locker!.lockLevel > 0)
            throw new InvalidOperationException($"The lock of {what} holds.");
        if (lockable is ChestComponent)
            Take(what);
    }

    public void Until(Func<bool> condition, double limit, string otherwise)
    {
        for (var end = seconds + limit; !condition(); Step())
            if (seconds > end)
                throw new InvalidOperationException($"{otherwise} (in {World?.LevelName}, at {(World?.PlayerCharacter == null ? default : Player.Position)})");
    }

    public void Wait(double time)
    {
        for (var end = seconds + time; seconds < end;)
            Step();
    }

    /// <summary>Nobody who fights or loots beside a road means to take it.</summary>
    void ShutRoads(LevelLoaded level)
    {
        foreach (var road in app.Scene.FindAll<LevelExit>())
            road.Enabled = false;
    }

    SceneObject Find(string name) => app.Scene.Find(name).Exists(out var found) ? found : throw new InvalidOperationException($"There is no {name} in {World.LevelName}.");

    static float Distance(Vector3 place) => (Player.Position - place).Length();

    static bool Undisturbed()
    {
        WorldMapView.ResetEncounterTime();
        return true;
    }

    void Save()
    {
        Until(() => SaveGameLogic.SaveGame(World, Slot, false), 20, "the game can't be saved");
    }

    void Step()
    {
        app.RunFrames(1);
        seconds += 1 / 60.0;
        if (World is not { PlayerCharacter: { IsInited: true } player } || World.IsLevelLoading)
            return;
        // Somebody who knows all that.
        World.HUD.TutorialOverlay.Hide();
        if (player.IsDead)
            throw new DeadException();
        // A talk that a fight breaks into is ended first: nobody gets to their feet before.
        if (World.battle.InBattle && !fights && !World.HUD.Dialog.InDialog)
            Fight();
        while (World.HasLevelUp)
            World.NextXPLevel();
    }

    public sealed class DeadException : Exception;
}
