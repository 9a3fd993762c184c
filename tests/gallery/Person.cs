/*
 * Turns an empty scene object into a person or an animal to look at. Enter and EnterAnimal both
 * begin with Embody, which puts the model under the owner and adds an Animator with the controller
 * of its skeleton. Enter then hangs the things on the link bones, colours skin and hair, and plays
 * the pose. Its order matters, since the link bones come with the model and the colouring has to
 * reach the things as well.
 */
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Someone to look at: a body, its colours, how it passes the time, and what grows and hangs on it.</summary>
sealed record Person(string Body, int Skin, string HairColor, string Pose, params string[] Things)
{
    public static Animator EnterAnimal(SceneObject owner, string kind)
    {
        var animator = Embody(owner, "Animals/" + kind, "Canine");
        // Overrides are optional: a kind without such a file moves with the plain Canine
        // animations.
        if (App.Current.Assets.HasFile($"Animations/Canine/{kind}.overrides"))
            animator.Overrides = App.Current.Assets.Load<AnimationOverrides>("Animations/Canine/" + kind);
        return animator;
    }

    public Animator Enter(SceneObject owner)
    {
        var assets = App.Current.Assets;
        var animator = Embody(owner, "People/" + Body, "Human");
        // These go on before the renderers are gathered below, or hair and other things with skin
        // or hair materials would stay uncoloured.
        foreach (var thing in Things)
            assets.Load<Template>("Models/" + thing)!.Instantiate(owner.FindDeep(LinkOf(thing))!).Add<SharedBones>();
        var skin = assets.Load<Material>($"Models/Skins/Skin {Skin}")!;
        foreach (var renderer in owner.GetAllInChildren<MeshRenderer>())
            Tint(renderer, skin);
        // Just these two exact names bring the rifle animations; other weapons leave the
        // controller's own.
        if (Array.Exists(Things, x => x is "Weapons/HuntingRifle" or "Weapons/Carbine"))
            animator.Overrides = assets.Load<AnimationOverrides>("Animations/Human/Rifle");
        animator.Play(Pose);
        return animator;
    }

    static Animator Embody(SceneObject owner, string model, string skeleton)
    {
        App.Current.Assets.Load<Template>("Models/" + model)!.Instantiate(owner);
        var animator = owner.Add<Animator>();
        animator.Controller = App.Current.Assets.Load<AnimationController>($"Animations/{skeleton}/{skeleton}");
        return animator;
    }

    void Tint(MeshRenderer renderer, Material skin)
    {
        if (Array.Exists(renderer.Materials, x => x != null && x.Name == "Hair"))
            renderer.Values.Set("_Color", Color.Hex(HairColor));
        // ConvertAll builds a new array, which has to be assigned back. Slots that are null or
        // hold another material pass through as they were.
        renderer.Materials = Array.ConvertAll(renderer.Materials, x => x != null && x.Name == "Skin" ? skin : x);
    }

    /// <summary>
    /// The name's folder decides first. Within Hair, "eard" finds both Beard and beard, so
    /// "Hair/Beard" goes to BeardLink. Anything not named here ends at CapLink, so a new thing worn
    /// elsewhere needs a line of its own.
    /// </summary>
    static string LinkOf(string thing) => thing switch
    {
        _ when thing.StartsWith("Weapons/") || thing.StartsWith("Items/") => "WeaponLink",
        _ when thing.StartsWith("Hair/") => thing.Contains("eard") || thing.Contains("Must") ? "BeardLink" : "HairLink",
        "Worn/Rucksack" => "RucksackLink",
        "Worn/PlateVest" or "Worn/Jacket" => "ArmorLink",
        "Worn/GasMask" or "Worn/Scarf" => "MaskLink",
        _ => "CapLink",
    };
}

/// <summary>The colours that hair comes in.</summary>
static class HairColors
{
    public const string Dark = "#110b0b";
    public const string Brown = "#392613";
    public const string Gray = "#808080";
    public const string Blond = "#86694d";
    public const string LightBlond = "#ffd092";
    public const string Foxy = "#d06b4b";
    public const string DarkGray = "#585858";
}
