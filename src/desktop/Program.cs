using System.Diagnostics;
using System.Runtime.InteropServices;
using Zelk.Desktop;
using Zelk.Engine;

if (args.Contains("--help"))
{
    Console.WriteLine(Options.Usage);
    return 0;
}
var options = Options.Parse(args);
Log.PrintsDetails = options.Details;
Zelk.DeviceMetrics.PretendsPhone = options.Phone;
DataTypes.Add(typeof(Zelk.Game).Assembly);
WindowHost? host = null;
App opened;
try
{
    host = new WindowHost("Vessaro");
    opened = new App(host, Path.Combine(AppContext.BaseDirectory, "content"));
}
catch (InvalidOperationException e) when (host is null)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
catch (Exception e) when (e.GetBaseException() is DllNotFoundException missing)
{
    // Its first sentence names the library; a page of paths follows.
    Console.Error.WriteLine(missing.Message.Split(". ")[0] + ".");
    return 1;
}

// The system ends programs when it shuts down, and developers end them from the terminal. A game that can't be saved by hand
// is saved then, and so are the settings.
var firstSignal = 0L;
using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, CloseWindow);
using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, CloseWindow);
using var loggedOut = PosixSignalRegistration.Create(PosixSignal.SIGHUP, CloseWindow);
using var app = opened;
Zelk.StartupSetup.LoadDLC();
Zelk.StartupSetup.LoadMods();
var decoded = new List<string>();
if (options.FirstFiles.Length > 0)
    app.Assets.Decoding += decoded.Add;
else if (app.Assets.Load<TextAsset>("FirstFiles").Exists(out var first))
    app.Assets.DecodeAhead(first.Text.Split('\n', StringSplitOptions.RemoveEmptyEntries));
if (options.NewGame)
    Zelk.GlobalEvents.AddListener<Zelk.GameStart>(Begin);
Scenes.Load(options.NewGame || options.Picture.Length > 0 ? "MainMenu" : "Intro");
if (options.Picture.Length == 0)
{
    Screen.ChooseQuality();
    host.Run(app);
    return 0;
}

host.Run(app, options.Seconds);
if (options.FirstFiles.Length > 0)
    Files.WriteText(Path.GetFullPath(options.FirstFiles), string.Join('\n', decoded) + "\n");
var picture = host.Picture(app, 5);
if (!Files.WriteBytes(Path.GetFullPath(options.Picture), picture.EncodePng()))
    return 1;
if (!picture.IsPlain)
    return 0;
Console.Error.WriteLine("Error: the picture is nearly empty.");
return 1;

static void Begin(Zelk.GameStart e)
{
    // Whoever leaves that game meets the main menu.
    Zelk.GlobalEvents.RemoveListener<Zelk.GameStart>(Begin);
    new SceneObject("GameAtOnce").Add<GameAtOnce>();
}

void CloseWindow(PosixSignalContext signal)
{
    // A game that hangs never closes its window, so a later signal ends the program. Not at once: systems that shut down send
    // two together, and the game still has to save.
    var first = Interlocked.CompareExchange(ref firstSignal, Stopwatch.GetTimestamp(), 0);
    if (first != 0 && Stopwatch.GetElapsedTime(first) > TimeSpan.FromSeconds(5))
        return;
    signal.Cancel = true;
    host.Close();
}
