using Zelk.Engine;
using Zelk.Gallery;
using Zelk.Paintings;
using Console = System.Console;

// Paints what covers the screen while a level loads, and whom one meets on the way, from places of the game itself.
// Usage: paintings CONTENT-FOLDER [NAME], on any display.
if (args is not [var content, .. var only])
{
    Console.Error.WriteLine("Usage: paintings CONTENT-FOLDER [NAME]");
    return 2;
}
DataTypes.Add(typeof(Zelk.Game).Assembly);
var host = new WindowHost("Paintings", 1600, 900);
foreach (var motif in Motif.All)
{
    if (only.Length > 0 && !only.Contains(motif.Name))
        continue;
    using var app = new App(host, content);
    motif.Build();
    File.WriteAllBytes(Path.Combine(content, "UI", motif.Folder, motif.Name + ".jpg"), Painting.Of(host.Picture(app, 150)));
    Console.WriteLine(motif.Name);
}
return 0;
