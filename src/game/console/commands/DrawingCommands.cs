/*
 * Turns kinds of scene objects, ground features, interface parts and the isometric camera on or
 * off from the console. Apart from Lights, the handlers hand an on/off action to Switch, which
 * insists on one argument, reads it through IsOn and runs the action. Show builds that action from
 * a component type and a filter, and All applies it to the whole scene. Searches take in inactive
 * objects as well, since otherwise what was switched off could not be found to be switched on
 * again. A null answer means the action ran.
 */
namespace Zelk;

/// <summary>Switches parts of the picture off, to see what they cost, and on again.</summary>
static class DrawingCommands
{
    /// <summary>
    /// Both queue numbers are compared for equality, not as bounds: a material in queue 2451
    /// belongs to neither group.
    /// </summary>
    const int CutOutQueue = 2450;
    const int BlendedQueue = 3000;

    static Game Game => Game.World;

    /// <summary>
    /// A renderer without a material is left alone even if its name says "tree", because the
    /// material is tested first.
    /// </summary>
    public static string? Vegetation(ConsoleCommand command) => Show<MeshRenderer>(command, x => x.Material.Exists(out var material) && IsPlant(x.Name, material.Name));

    public static string? Particles(ConsoleCommand command) => Show<Particles>(command, _ => true);

    public static string? Skinned(ConsoleCommand command) => Show<SkinnedRenderer>(command, _ => true);

    public static string? CutOut(ConsoleCommand command) => Show<MeshRenderer>(command, x => IsIn(x, CutOutQueue));

    public static string? Blended(ConsoleCommand command) => Show<MeshRenderer>(command, x => IsIn(x, BlendedQueue));

    /// <summary>The grounds of our levels are plain models.</summary>
    public static string? Terrains(ConsoleCommand command) => Switch(
        command,
        on =>
        {
            All<Terrain>(x => x.Enabled = on);
            // Here the renderer alone is disabled, so its object and the other components on it
            // stay active, unlike in Show.
            foreach (var ground in App.Current.Scene.FindAll<MeshRenderer>(inactiveToo: true).Where(x => x.SceneObject.Layer == Layers.Find("Terrain")))
                ground.Enabled = on;
        });

    /// <summary>What is sown on the ground, such as grass.</summary>
    public static string? Trees(ConsoleCommand command) => Switch(
        command,
        on =>
        {
            All<Terrain>(x => x.DrawTreesAndFoliage = on);
            All<Scatter>(x => x.Enabled = on);
        });

    /// <summary>
    /// A renderer named exactly "WATER" passes without a material; the shader is asked only when
    /// the name differs.
    /// </summary>
    public static string? Water(ConsoleCommand command) =>
        Show<MeshRenderer>(command, x => x.Name == "WATER" || (x.Material.Exists(out var material) && material.Shader.Name == "Water"));

    public static string? FrameRateText(ConsoleCommand command) => Switch(command, Game.HUD.ShowFps);

    public static string? Interface(ConsoleCommand command) => Switch(command, Game.HUD.SetUIEnabled);

    public static string? HideInterface(ConsoleCommand command) => Switch(command, Game.HUD.HideUI);

    public static string? Isometric(ConsoleCommand command) => Switch(
        command,
        on =>
        {
            // The setting is stored as well as applied to the live camera, so the two agree.
            Preferences.Set(CameraControl.CameraIsometric, on ? 1 : 0);
            Game.cameraControl!.isometric = on;
        },
        anyCase: true);

    public static string? Lights(ConsoleCommand command)
    {
        const string Usage = "Usage: (all|Spot|Sirectional|Point|Area|Rectangle|Disc) (on|off) optional:[ignore:<sun,lamp,...>]";
        if (command.args.Length is < 2 or > 3)
            return Usage;
        var kind = command.args[0];
        var all = kind.Equals("all", StringComparison.OrdinalIgnoreCase);
        // The last ones shine nowhere in this game.
        if (!all && !Enum.GetNames<LightKind>().Contains(kind) && kind is not ("Area" or "Rectangle" or "Disc"))
            return Usage;
        // Any word but "on" means off, so "yes" turns lights off too.
        var on = IsOn(command.args[1], anyCase: true);
        // "ignore:sun,lamp" gives "sun" and "lamp". Light names are put in lower case before they
        // are looked up here, so the list has to be written in lower case. A third argument
        // without the prefix spares nothing.
        var ignored = command.GetStringValue(2) is var third && third.StartsWith("ignore:", StringComparison.Ordinal)
            ? third["ignore:".Length..].Split(',', StringSplitOptions.RemoveEmptyEntries)
            : [];
        var answer = "";
        foreach (var light in App.Current.Scene.FindAll<Light>(inactiveToo: true))
        {
            if ((!all && light.Kind.ToString() != kind) || ignored.Contains(light.Name.ToLowerInvariant()))
                continue;
            light.SceneObject.SetActive(on);
            answer += $"toggle {on} light <{light.Name}> with type {light.Kind}\n";
        }
        return answer;
    }

    /// <summary>
    /// The words are matched as spelt, so "vegitation" has to stay as it is in the names.
    /// "Street_Tree" becomes "_Tree" and still counts as a plant, while "StreetLamp" becomes "Lamp"
    /// and does not.
    /// </summary>
    static bool IsPlant(string name, string material) =>
        Says(material, "tree") || Says(material, "vegitation") || Says(name, "bush") || Says(name, "tree") || Says(name, "vegitation");

    /// <summary>A street is no tree.</summary>
    static bool Says(string name, string word) =>
        name.Replace("street", "", StringComparison.OrdinalIgnoreCase).Contains(word, StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Either the material or its shader may name the queue, so a material that overrides its
    /// shader's queue can match through both numbers.
    /// </summary>
    static bool IsIn(MeshRenderer renderer, int queue) => renderer.Material.Exists(out var material) && (material.Queue == queue || material.Shader.Queue == queue);

    /// <summary>
    /// The whole scene object is switched, with everything on it; objects the filter turns down
    /// keep their state.
    /// </summary>
    static string? Show<T>(ConsoleCommand command, Func<T, bool> which) where T : Component => Switch(command, on => All<T>(x =>
    {
        if (which(x))
            x.SceneObject.SetActive(on);
    }));

    static void All<T>(Action<T> act) where T : Component => App.Current.Scene.FindAll<T>(inactiveToo: true).ForEach(act);

    /// <summary>
    /// Without anyCase, "ON" is not "on" and therefore switches off.
    /// </summary>
    static bool IsOn(string word, bool anyCase) => word.Equals("on", anyCase ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal);

    static string? Switch(ConsoleCommand command, Action<bool> act, bool anyCase = false)
    {
        // With no argument or with two, the action does not run and the usage is returned.
        if (command.args.Length != 1)
            return "Usage: (on|off)";
        act(IsOn(command.args[0], anyCase));
        return null;
    }
}
