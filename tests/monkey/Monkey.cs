/*
 * Drives the game with random moves and collects faults. Play repeats one round: begin anew if the
 * game asked to quit, let Journey take its turn, queue a move from Hands, run frames until it has
 * played out, and now and then let WayOut try Esc. Those frames go through Step, where Goods and
 * Texts look around, while errors come in through the log. Faults meet in Report. One Random is
 * shared with the helpers, so the order of draws is part of what a seed means.
 */
using System.Globalization;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.RandomPlay;

/// <summary>
/// Plays the whole game at random and without a window, and notes what must never happen: an error in the log, a screen
/// that nothing closes, a text that is none, things that appear from nowhere or are lost. The same seed plays the same game.
/// </summary>
public sealed class Monkey : IDisposable
{
    const int FramesPerSecond = 60;
    const int MovesRemembered = 12;

    readonly Random random;
    readonly int seed;
    readonly Queue<string> moves = new();
    /// <summary>
    /// Kinds of faults already told. It outlives a restart of the game, as do the visits.
    /// </summary>
    readonly HashSet<string> known = [];
    readonly Dictionary<string, int> visits = [];
    readonly HashSet<string> open = [];
    readonly Goods goods;
    readonly Texts texts;
    App app = null!;
    Hands hands = null!;
    Journey journey = null!;
    /// <summary>
    /// The clock for reports and for the length of play; the frames that Begin runs are not in it.
    /// </summary>
    int frames;

    public Monkey(int seed)
    {
        (this.seed, random) = (seed, new Random(seed));
        (goods, texts) = (new Goods(this), new Texts(this));
        DataTypes.Add(typeof(Game).Assembly);
        // Hooked up before Begin, so that errors during the start are heard too.
        Log.Written += Hear;
        Begin();
    }

    public event Action<string>? FaultFound;

    public List<string> Faults { get; } = [];

    /// <summary>Where it has been.</summary>
    public string Story => string.Join(", ", visits.OrderBy(x => x.Key, StringComparer.Ordinal).Select(x => $"{x.Key} {x.Value}"));

    static Game World => Game.World;

    public void Play(double minutes)
    {
        // Two minutes are 7200 frames from now on. The last move is still played out, so play can
        // run a little over.
        var end = frames + (int)(minutes * 60 * FramesPerSecond);
        var nextLook = 0;
        while (frames < end)
        {
            if (app.QuitAsked)
            {
                app.Dispose();
                Begin();
            }
            journey.GoOn();
            Note(hands.Move());
            while (!hands.Idle && !app.QuitAsked)
                Step(1);
            // A game that asked to quit is left alone here and replaced at the top of the loop.
            if (frames < nextLook || app.QuitAsked)
                continue;
            new WayOut(this).Find();
            // Counted from the end of the search, which runs frames of its own: the next one is
            // due 5 to 39 seconds of play later.
            nextLook = frames + (random.Next(5, 40) * FramesPerSecond);
        }
    }

    public void Dispose()
    {
        // The log's event would otherwise keep this monkey alive and go on telling it of errors.
        Log.Written -= Hear;
        app.Dispose();
    }

    /// <summary>Lets time pass without a hand on anything.</summary>
    internal void Step(int count)
    {
        for (var i = 0; i < count && !app.QuitAsked; i++)
        {
            app.RunFrames(1);
            frames++;
            goods.Look();
            texts.Look();
            if (World != null)
                Watch(World.HUD);
        }
    }

    /// <summary>Counts how often each screen opens.</summary>
    void Watch(PlayerHUD hud)
    {
        Watch("talk", hud.Dialog.mInDialog);
        Watch("bag", hud.Inventory.IsShown);
        Watch("workbench", hud.Inventory.IsShown && hud.Inventory.IsCraftMode);
        Watch("trade", hud.Barter.IsShown && hud.Barter.GetMode() == BarterHUD.Mode.Barter);
        Watch("loot", hud.Barter.IsShown && hud.Barter.GetMode() == BarterHUD.Mode.Pocket);
        Watch("sheet", hud.m_CharStats.IsShown);
        Watch("ring", hud.ContextMenu.IsShown);
        Watch("lock", hud.pinMenu.IsShown);
        Watch("note", hud.Memo.IsShown);
        Watch("fuse", hud.m_BombTimer.IsShown);
        Watch("menu", hud.m_Menu.Active);
        Watch("death", World.PlayerCharacter.Exists(out var player) && player.IsDead);
    }

    void Watch(string what, bool shown)
    {
        // Add is true only in the first frame of a screen, so a bag open for 100 frames is one
        // visit, and closing it makes the next opening count again.
        if (!shown)
            open.Remove(what);
        else if (open.Add(what))
            Visit(what);
    }

    internal void Press(KeyCode key)
    {
        Note($"{key}");
        // Only queues the tap; the loop below runs the frames that play it, so the key has been
        // handled when this returns.
        hands.Play(x => x.Tap(key));
        while (!hands.Idle && !app.QuitAsked)
            Step(1);
    }

    /// <summary>What there was is no measure any longer.</summary>
    internal void Forget() => goods.Forget();

    internal string LastMove => moves.LastOrDefault("");

    internal void Visit(string what) => visits[what] = visits.GetValueOrDefault(what) + 1;

    internal void Note(string move)
    {
        moves.Enqueue(move);
        if (moves.Count > MovesRemembered)
            moves.Dequeue();
    }

    /// <summary>Tells of each kind of fault once.</summary>
    internal void Report(string fault, string kind = "")
    {
        // Without a kind the text itself tells faults apart. A kind groups texts that differ in
        // detail, such as other amounts of the same goods.
        if (!known.Add(kind.Length > 0 ? kind : fault))
            return;
        // 5400 frames are 90 seconds and read 0:01:30.
        var when = TimeSpan.FromSeconds(frames / (double)FramesPerSecond).ToString(@"h\:mm\:ss", CultureInfo.InvariantCulture);
        var text = $"{when} in {World?.LevelName}, seed {seed}: {fault}\n    after {string.Join(", ", moves)}";
        Faults.Add(text);
        FaultFound?.Invoke(text);
    }

    void Begin()
    {
        app = new App(new HeadlessHost(), ProjectFolder.Content);
        // The game's own chance gets its seed from this one, so that it repeats as well.
        Rand.Seed(random.Next());
        InputManager.ResetBinds();
        Scenes.Load("MainMenu");
        app.RunFrames(2);
        // Made anew for each App, because Hands takes its script from the current one.
        hands = new Hands(random);
        journey = new Journey(this, random);
        goods.Forget();
        // The hook belongs to this App, so each new one needs it again.
        app.Frame.Add(FramePhase.Input, goods.LookAtHands);
    }

    void Hear(LogEntry entry)
    {
        if (entry.Kind < LogKind.Error)
            return;
        // An exception is known by up to eight lines of its stack that mention Zelk, so the same
        // place with another message is told once. If no line does, the kind is empty and the
        // whole text counts.
        var place = string.Join("\n", entry.Stack.Split('\n').Where(x => x.Contains("Zelk")).Take(8));
        Report($"{entry.Kind}: {entry.Message}\n{place}", entry.Kind == LogKind.Exception ? place : "");
    }
}
