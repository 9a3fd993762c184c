/*
 * Sets up a whole game without a screen, fills a random field with two or more armies, and plays
 * until the fighting stops or something goes wrong. The constructor does all the preparing, Run
 * then steps the game frame by frame, and the results are read from Faults, Throws, Seconds and
 * Outcome. While it lives, Hear and Watch listen to the game's log and attacks and add to the same
 * Faults that Run fills. Dispose has to follow, because both listen to events that outlive the
 * fight.
 */
using System.Numerics;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Battles;

/// <summary>
/// One battle that the computer fights against itself, on ground and with people and weapons that its seed picks. A
/// player stands by, a friend to all, since there is no battle without one.
/// </summary>
public sealed class Fight : IDisposable
{
    /// <summary>
    /// In seconds of play. Run multiplies it by 60 to compare it with frames, which makes 7200.
    /// </summary>
    const double LongestTurn = 120;
    const int MostIdleRounds = 60;

    readonly App app;
    /// <summary>
    /// Picks the field, the people and their goods. The game's own chance is Rand, seeded apart
    /// with the same number.
    /// </summary>
    readonly Random random;
    readonly List<string> armies = [];
    readonly CharacterComponent player;
    /// <summary>
    /// Counts frames of the battle itself. Those that the constructor runs while people enter are
    /// left out.
    /// </summary>
    int frames;
    int idleRounds;
    /// <summary>
    /// Hit points of all but the player when CountRound last ran. It starts at zero, so the first
    /// round with anybody alive doesn't count as idle.
    /// </summary>
    int health;

    /// <param name="sides">How many there are on each side; by chance, up to the number before, when it isn't said.</param>
    public Fight(int seed, int mostOfSide, params int[] sides)
    {
        random = new Random(seed);
        DataTypes.Add(typeof(Game).Assembly);
        app = new App(new HeadlessHost(), ProjectFolder.Content);
        Rand.Seed(seed);
        // Listening starts before the field and the people are made, so an error on the way there
        // is a fault of this fight too.
        Log.Written += Hear;
        GlobalEvents.AddListener<CharacterOnAttack>(Watch);
        Localization.Setup("en", true);
        ResourceManager.Load<Template>("Game", ResourceManager.EXT_TEMPLATE)!.Instantiate();
        Game.World.worldTime.SetStartWorldTime(random.Next(24) * WorldTime.HourInMs);
        var ground = new Ground(random);
        player = Enter("Woman", "Player", "player", ground.FreePlace(0));
        player.Character.GetProtoStats()!.PerksObservable.Add(CharacterStats.Perk.Prologue);
        // Nobody is there to close a lesson.
        Game.World.TutorialController.Skip(player);
        // Without given sides there are two or three armies, mustered from the highest number down
        // to 0. The size is 1 plus a product of two chances, which leans towards small armies:
        // with mostOfSide 12 and chances of 0.5 and 0.5 it is 1 + 3 = 4, and it can't pass 12.
        for (var army = (sides.Length > 0 ? sides.Length : random.Next(2, 4)) - 1; army >= 0; army--)
            Muster(army, sides.Length > 0 ? sides[army] : 1 + (int)(mostOfSide * random.NextDouble() * random.NextDouble()), ground);
        // Not before: who comes last would else step into a fight, and into what was thrown when nobody stood there.
        SetAtOdds();
        app.RunFrames(2);
    }

    /// <summary>
    /// Filled by Run, Watch and Hear. Run gives up once there are five.
    /// </summary>
    public List<string> Faults { get; } = [];

    /// <summary>Of what bursts or burns.</summary>
    public int Throws { get; private set; }

    /// <summary>Of play.</summary>
    public double Seconds => frames / 60.0;

    /// <summary>How long it took, and what became of everybody.</summary>
    public string Outcome =>
        $"{frames}: {string.Join(", ", Game.World.Behaviors.OfType<CharacterComponent>().Select(x => $"{x.Name} {x.Character.HP} {x._cell.X} {x._cell.Y}").Order(StringComparer.Ordinal))}";

    static Battle Battle => Game.World.battle;

    public void Run()
    {
        // Fighters join in order of name, so the order doesn't hang on how Behaviors lists them.
        // The array keeps the loop valid if joining changes that list.
        foreach (var fighter in Game.World.Behaviors.OfType<CharacterComponent>().OrderBy(x => x.Name, StringComparer.Ordinal).ToArray())
            Battle.ToBattle(fighter, false);
        // The holder has the turn, and since is the frame when it began. The loop below ends after
        // 60 frames in a row without a battle, one second of play, and a battle that flares up
        // again sets that count back to 0.
        var (holder, since) = (Battle.GetCurrentCharacter, frames);
        // Who still sees a foe afterwards begins anew.
        for (var quiet = 0; quiet < 60 && Faults.Count < 5; quiet = Battle.InBattle ? 0 : quiet + 1)
        {
            Step();
            // Nobody plays the player, so its action points are taken away to let the turn pass
            // on.
            if (holder == player)
                player.Character.AP = 0;
            if (Battle.GetCurrentCharacter != holder)
            {
                (holder, since) = (Battle.GetCurrentCharacter, frames);
                // A round is counted each time the turn comes to the player, so once for
                // everybody's turns in between.
                if (holder == player)
                    CountRound();
            }
            // Either of these two faults ends the run, since a battle that is stuck would go on
            // for ever. Otherwise continue leads past the return to the next frame.
            if (frames - since > LongestTurn * 60 && Battle.InBattle)
                Faults.Add($"the turn of {Describe(holder!)} doesn't end");
            else if (idleRounds > MostIdleRounds)
                Faults.Add($"nobody was hurt for {idleRounds} rounds, with {string.Join(", ", Battle.Fighters.Select(Describe))}");
            else
                continue;
            return;
        }
    }

    public void Dispose()
    {
        // Both events are static. A fight that stayed on them would be kept in memory and would
        // collect the faults of the next one.
        Log.Written -= Hear;
        GlobalEvents.RemoveListener<CharacterOnAttack>(Watch);
        app.Dispose();
    }

    public override string ToString() => string.Join(" against ", armies);

    static string Describe(CharacterComponent who) => $"{who.Name} ({who.Character.HP} hit points, cell {who._cell.X} {who._cell.Y}, {who.AiBehavior})";

    /// <summary>
    /// One frame of the battle. The player is healed before it, not after, so each frame begins
    /// with full hit points.
    /// </summary>
    void Step()
    {
        // Stray shots must not end the battle with the one who watches it.
        player.Character.HP = player.Character.Stats.HitPoints;
        app.RunFrames(1);
        frames++;
    }

    /// <summary>Where a throw was meant to burst. One that falls short is bad luck.</summary>
    void Watch(CharacterOnAttack attack)
    {
        // Only a throw at a character, with a weapon that has splash damage, is judged. Shots and
        // throws without splash are passed over.
        if (attack.target is not CharacterComponent target || !attack.cc.Character.WeaponProto.Exists(out var proto) || !proto.IsThrowWeapon || !proto.HasSplashDamage)
            return;
        Throws++;
        // One less than the damage radius, so that somebody at the very edge doesn't count. With a
        // radius of 3 the reach is 2: a cell that is 1 and 1 away gives 2, within 4, and one that
        // is 2 and 1 away gives 5 and is left out.
        var (reach, foes, friends) = (proto.DamageRadius - 1, 0, 0);
        foreach (var who in Game.World.Behaviors.OfType<CharacterComponent>())
        {
            var (x, y) = (who._cell.X - target._cell.X, who._cell.Y - target._cell.Y);
            if (who.IsDead || (x * x) + (y * y) > reach * reach)
                continue;
            // The thrower is a fault of its own and counts as neither friend nor foe. The player,
            // allied to every army, counts as a friend.
            if (who == attack.cc)
                Faults.Add($"{Describe(who)} throws {proto.Name} over itself");
            else if (attack.cc.IsEnemy(who))
                foes++;
            else
                friends++;
        }
        // A tie is a fault as well: one friend hit for one enemy is a bad throw.
        if (friends >= foes)
            Faults.Add($"{Describe(attack.cc)} throws {proto.Name} where it hits {friends} friends and {foes} enemies");
    }

    void CountRound()
    {
        // The player is left out because Step keeps healing it. Hit points below zero count as
        // zero, so blows at the dead don't pass for progress. Any change of the sum makes the
        // round a busy one, healing too.
        var before = health;
        health = Game.World.Behaviors.OfType<CharacterComponent>().Sum(x => x == player ? 0 : Math.Max(x.Character.HP, 0));
        idleRounds = health == before ? idleRounds + 1 : 0;
    }

    /// <summary>
    /// Places one army and makes it a friend of the player. Towards the other armies it is set at
    /// odds later, in SetAtOdds. About one in five is an animal, which keeps its own body and gets
    /// no goods; a person gets a body and a character picked apart.
    /// </summary>
    void Muster(int army, int count, Ground ground)
    {
        var side = "army" + army;
        Game.World.relationship.Set(side, "player", 100);
        for (var i = 0; i < count; i++)
        {
            var isAnimal = random.Next(5) == 0;
            var who = isAnimal ? Pick(Animals) : Pick(People);
            Enter(isAnimal ? who : Pick(Bodies), who, side, ground.FreePlace(army), isAnimal ? "" : PickGoods());
        }
        armies.Add($"{count} of {side}");
    }

    void SetAtOdds()
    {
        // Goes through each pair once: for three armies 1 and 0, 2 and 0, 2 and 1. It relies on
        // Muster having added one entry to armies for each.
        for (var army = 1; army < armies.Count; army++)
            for (var other = 0; other < army; other++)
                Game.World.relationship.Set("army" + army, "army" + other, 0);
    }

    static string[] Bodies => [.. StockOf("Creature").Where(IsHuman)];

    static string[] Animals => [.. StockOf("Creature").Where(x => !IsHuman(x))];

    /// <summary>A character of a beast is named after its kind: "Wolf_Old".</summary>
    static string[] People => [.. StockOf("Character", "*.asset").Where(x => x != "Player" && !Array.Exists(Animals, x.StartsWith))];

    /// <summary>
    /// Needs a CreatureProto of the same name beside each creature template; without one this
    /// throws.
    /// </summary>
    static bool IsHuman(string body) => App.Current.Assets.Load<CreatureProto>("Entities/Creature/" + body)!.creatureType == CreatureProto.CreatureType.Human;

    /// <summary>
    /// Sorted by ordinal, because the order in which a folder lists its files depends on the
    /// system, and the same seed would then pick different people and weapons.
    /// </summary>
    static string[] StockOf(string kind, string files = "*.template") =>
        [.. Directory.GetFiles(Path.Combine(ProjectFolder.Content, "Entities", kind), files).Select(x => Path.GetFileNameWithoutExtension(x)).Except(["Fallback"]).Order(StringComparer.Ordinal)];

    /// <summary>
    /// Makes a body, loads it from a record such as levels hold, and runs a frame before the next
    /// one comes. Goods are pasted into the record as they are, so they must be empty or begin with
    /// a comma.
    /// </summary>
    CharacterComponent Enter(string body, string who, string side, Vector3 at, string goods = "")
    {
        var made = App.Current.Assets.Load<Template>("Entities/Creature/" + body)!.Instantiate(at, Quaternion.Identity).Get<CharacterComponent>()!;
        var caps = who == "Player" ? ",\"caps\":\"Player\"" : "";
        made.LoadEntity($$"""{"class":"Character","proto":"{{body}}","character":"{{who}}","fraction":"{{side}}"{{caps}}{{goods}}}""");
        // The number at the end tells apart two of the same side and body, which gives Run and
        // Outcome a clear order by name.
        made.SceneObject.Name = $"{side}_{made.SceneObject.Name}_{Game.World.Behaviors.Count}";
        app.RunFrames(1);
        return made;
    }

    /// <summary>Part of a record, as levels have them.</summary>
    string PickGoods()
    {
        // Each hand stays empty one time in four. A weapon that takes ammunition comes with 1 to
        // 39 spare rounds four times in five, and a throwing weapon comes in a stack of 1 to 5.
        // The upper bounds of Next are exclusive.
        var (held, carried) = ("", new List<string>());
        for (var hand = 1; hand <= 2; hand++)
        {
            if (random.Next(4) == 0)
                continue;
            var name = Pick(StockOf("Weapon"));
            var proto = App.Current.Assets.Load<WeaponProto>("Entities/Weapon/" + name)!;
            held += $$""","item{{hand}}":{"class":"Weapon","proto":"{{name}}","count":{{(proto.IsThrowWeapon ? random.Next(1, 6) : 1)}}}""";
            if (proto.Ammo.Get().Exists(out var ammo) && random.Next(5) > 0)
                carried.Add($$"""{"class":"Ammo","proto":"{{ammo.Name}}","count":{{random.Next(1, 40)}}}""");
        }
        if (random.Next(3) == 0)
            carried.Add($$"""{"class":"Consumable","proto":"{{Pick(StockOf("Consumable"))}}","count":2}""");
        // Both held and the inventory begin with a comma, as Enter needs it.
        return $"""{held},"inventory":[{string.Join(",", carried)}]""";
    }

    /// <summary>
    /// An empty array throws, so every stock it picks from must hold something.
    /// </summary>
    T Pick<T>(T[] from) => from[random.Next(from.Length)];

    /// <summary>
    /// Turns each logged error, or worse, into a fault, with at most six lines of its stack that
    /// mention Zelk.
    /// </summary>
    void Hear(LogEntry entry)
    {
        if (entry.Kind >= LogKind.Error)
            Faults.Add($"{entry.Message}\n{string.Join("\n", entry.Stack.Split('\n').Where(x => x.Contains("Zelk")).Take(6))}");
    }
}
