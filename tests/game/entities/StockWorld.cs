/*
 * Starts the game on its shipped content without a window, for tests that need real bodies and
 * weapons. The constructor first listens to the log, then loads the Game template, lays a walkable
 * grid and a solid floor, and brings in the player. Tests add others with Enter, move time on with
 * Run, and look at Errors and Heard for the outcome.
 */
using System.Numerics;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

/// <summary>A running world with the bodies and weapons that the game ships, on free ground.</summary>
public sealed class StockWorld : IDisposable
{
    readonly App app = new(new HeadlessHost(), ProjectFolder.Content);

    public StockWorld()
    {
        // Comes before the game is loaded, so errors from loading are kept too.
        Log.Written += Remember;
        Localization.Setup("en", true);
        ResourceManager.Load<Template>("Game", ResourceManager.EXT_TEMPLATE)!.Instantiate();
        TestWorld.Level(20, walkable: true);
        // The box is 2 high and centred at -1, which puts its top at height 0, where characters
        // are placed.
        new SceneObject("Ground") { Position = new Vector3(20, -1, 20) }.Add<BoxCollider>().Size = new Vector3(80, 2, 80);
        Player = Enter("Woman", "Player", new Vector3(5, 0, 5));
    }

    public CharacterComponent Player { get; }

    public List<string> Errors { get; } = [];

    /// <summary>The sounds that began lately, by name.</summary>
    public IEnumerable<string> Heard => app.Get<SoundService>().Voices.Select(x => x.Clip.Name[(x.Clip.Name.LastIndexOf('/') + 1)..]);

    public static T Load<T>(string path) where T : EngineObject => App.Current.Assets.Load<T>(path)!;

    /// <summary>
    /// Rounds up, so even a tiny time runs one frame: 0.01 seconds are 0.6 frames and become 1.
    /// </summary>
    public void Run(double seconds) => app.RunFrames((int)Math.Ceiling(seconds * 60));

    /// <summary>Others belong to no faction, and leave the player in peace.</summary>
    public CharacterComponent Enter(string body, string who, Vector3 at, string weapon = "")
    {
        var made = Load<Template>("Entities/Creature/" + body).Instantiate(at, Quaternion.Identity).Get<CharacterComponent>()!;
        var side = who == "Player" ? ",\"caps\":\"Player\",\"fraction\":\"player\"" : "";
        // The record gives the body its character, so the weapon can only be put in its hand
        // afterwards.
        made.LoadEntity($$"""{"class":"Character","proto":"{{body}}","character":"{{who}}"{{side}}}""");
        if (weapon.Length > 0)
            made.Character.MainItem[0] = Make<Weapon>(weapon);
        app.RunFrames(2);
        return made;
    }

    public static T Make<T>(string name) where T : Item => (T)Load<ItemProto>($"Entities/{(typeof(T) == typeof(Weapon) ? "Weapon" : typeof(T).Name)}/{name}").CreateEntity()!;

    public void Dispose()
    {
        // The event is static and would keep this world alive and listening during later tests.
        Log.Written -= Remember;
        app.Dispose();
    }

    void Remember(LogEntry entry)
    {
        if (entry.Kind >= LogKind.Error)
            Errors.Add(entry.Message);
    }
}
