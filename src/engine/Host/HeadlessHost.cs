using System.Numerics;

namespace Zelk.Engine;

/// <summary>No display, graphics or sound: for tests, content checks and simulated battles. Chance begins anew, so that the same run plays the same way each time.</summary>
public sealed class HeadlessHost : Host
{
    readonly string? lastingFolder;
    Vector2 size;
    string? folder;

    /// <param name="folder">The player's, which outlives the application.</param>
    public HeadlessHost(int width = 1280, int height = 720, string? folder = null)
    {
        (size, lastingFolder) = (new Vector2(width, height), folder);
        Rand.Seed(1);
        Rand.ForShow.Seed(1);
    }

    public override Vector2 ScreenSize => size;

    /// <summary>What the display offers, which may be larger than the window.</summary>
    public IReadOnlyList<Resolution> Offered { get; set; } = [new(1280, 720), new(1600, 900), new(1920, 1080)];

    public override IReadOnlyList<Resolution> Resolutions => Offered;

    public bool HasFocus { get; set; } = true;

    public override bool Focused => HasFocus;

    /// <summary>A folder of its own that goes with the application, unless one was given.</summary>
    public override string DataFolder => lastingFolder ?? (folder ??= Directory.CreateTempSubdirectory("vessaro-").FullName);

    internal override bool HasWindow => false;

    public void Resize(int toWidth, int toHeight) => size = new Vector2(toWidth, toHeight);

    public override void SetScreenSize(int width, int height) => Resize(width, height);

    protected internal override void Detach()
    {
        if (folder is not null)
            Files.DeleteFolder(folder);
        folder = null;
    }
}
