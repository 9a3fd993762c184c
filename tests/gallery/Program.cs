/*
 * Runs the gallery from the command line: it lists the scenes, saves pictures of one or all, or
 * shows them in a window to page through. Arguments are taken from the front, first the flags,
 * then a folder or a scene name. The data folder and the data types are set up before the first
 * host or App is made. Whichever way a scene is shown, Begin empties the host's data folder and
 * builds the scene in a new App, which its caller disposes of. The exit code is 0 when all went
 * well, 2 for an unknown name, and otherwise the number of plain pictures.
 */
using SkiaSharp;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Zelk.Gallery;

if (args is ["--list"])
{
    foreach (var scene in GalleryScene.All())
        Console.WriteLine(scene.Name);
    return 0;
}

// The player's own saves and settings stay out of this.
var data = Directory.CreateTempSubdirectory("vessaro-gallery-").FullName;
Environment.SetEnvironmentVariable("XDG_DATA_HOME", data);
// Fires at the normal end of the process, so the folder goes whichever return below is taken.
AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(data, recursive: true);
DataTypes.Add(typeof(GalleryScene).Assembly);
DataTypes.Add(typeof(Zelk.Game).Assembly);
var bare = false;
// Flags may come in any order but must precede the rest. From "--card --bare NAME" two rounds
// leave just NAME, and |= keeps a flag that an earlier round has set.
while (args is ["--card" or "--phone" or "--bare", ..])
{
    bare |= args[0] == "--bare";
    RenderQuality.PretendsCard |= args[0] == "--card";
    Zelk.DeviceMetrics.PretendsPhone |= args[0] == "--phone";
    args = args[1..];
}

if (args is ["--pictures", var folder])
    return TakeAll(new WindowHost("Vessaro gallery"), folder);
// An empty picture means a window instead of a file. Arguments of any other shape become "?",
// which matches no scene and so ends in the usage text.
var (name, picture) = args switch
{
    [] => ("", ""),
    [var one] => (one, ""),
    [var one, "--picture", var file] => (one, file),
    _ => ("?", ""),
};
var scenes = GalleryScene.All();
// A template path or a place with an hour is not among the listed scenes, so a scene is made for
// it. It stands in front, where the lookup by name can find it and Page Down leads on to the rest.
if (name.Contains('/'))
    scenes = [new TemplateView(name), .. scenes];
else if (LevelView.Parse(name) is { } level)
    scenes = [level, .. scenes];
var at = name.Length == 0 ? 0 : Array.FindIndex(scenes, x => x.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
if (at < 0)
{
    Console.Error.WriteLine($"There is no scene '{name}'. Usage: gallery [--list | [--card] [--phone] --pictures FOLDER | [--card] [--phone] [--bare] NAME [--picture FILE]], where NAME is a scene, a template such as UI/Widgets/Button, or a place and an hour such as Way_Den@23@29,31");
    return 2;
}

var host = new WindowHost("Vessaro gallery");
if (picture.Length > 0)
    return TakePicture(host, scenes[at], picture, bare);
while (at >= 0)
    at = Show(host, scenes, at);
return 0;

// One window serves all scenes; each has a running game of its own, and finds no settings or saves of those before.
static App Begin(WindowHost host, GalleryScene scene)
{
    if (Directory.Exists(host.DataFolder))
        foreach (var entry in new DirectoryInfo(host.DataFolder).GetFileSystemInfos())
            if (entry is DirectoryInfo folder)
                folder.Delete(recursive: true);
            else
                entry.Delete();
    // The App has to exist before Build, as scenes reach for App.Current while they are built.
    var app = new App(host, ProjectFolder.Content);
    scene.Build();
    return app;
}

static int TakeAll(WindowHost host, string folder)
{
    // Counts the pictures that came out plain, so that a run of all scenes fails if any did.
    var plain = 0;
    Directory.CreateDirectory(folder);
    foreach (var scene in GalleryScene.All())
        plain += TakePicture(host, scene, Path.Combine(folder, scene.Name + ".png"));
    return plain;
}

static int TakePicture(WindowHost host, GalleryScene scene, string file, bool bare = false)
{
    using var app = Begin(host, scene);
    // Done anew each frame, because a scene may add or enable canvases while it runs.
    if (bare)
        app.Frame.Add(FramePhase.Input, () =>
        {
            foreach (var canvas in app.Scene.FindAll<Canvas>())
                canvas.Enabled = false;
        });
    var taken = host.Picture(app, scene.PictureFrames);
    File.WriteAllBytes(file, file.EndsWith(".webp", StringComparison.Ordinal) ? Smaller(taken.EncodePng()) : taken.EncodePng());
    Console.WriteLine($"{scene.Name}: {taken.Width} x {taken.Height} in {file}");
    return taken.IsPlain ? 1 : 0;
}

// For pages, which are loaded over a network.
static byte[] Smaller(byte[] picture)
{
    const int Quality = 84;
    using var image = SKImage.FromEncodedData(picture);
    using var data = image.Encode(SKEncodedImageFormat.Webp, Quality);
    return data.ToArray();
}

// Page Up and Page Down walk through the scenes; gives the next one, or -1 when the window was closed.
static int Show(WindowHost host, GalleryScene[] scenes, int at)
{
    using var app = Begin(host, scenes[at]);
    host.Title = $"{scenes[at].Name} ({at + 1} of {scenes.Length}, Page Up and Page Down for others)";
    var next = -1;
    app.Frame.Add(FramePhase.Input, () =>
    {
        // Both keys together cancel out and count as no step.
        var step = (Input.Down(KeyCode.PageDown) ? 1 : 0) - (Input.Down(KeyCode.PageUp) ? 1 : 0);
        if (step == 0)
            return;
        // Adding the length keeps the sum from going below zero: with 5 scenes, Page Up at 0 gives
        // (0 - 1 + 5) % 5 = 4. It is set before Quit, and stays -1 if the window is closed
        // instead.
        next = (at + step + scenes.Length) % scenes.Length;
        app.Quit();
    });
    host.Run(app);
    return next;
}
