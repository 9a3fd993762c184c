/*
 * Renders two sets of pictures into the content folder: numbered faces, each with a small data
 * file of its looks, and named people to talk with, cut out on a transparent ground. Both go
 * through Sitting, which puts figure, lights and camera into the scene of a new App and takes the
 * picture. A face is taken once before a plain colour; a partner is taken before black and before
 * white, and Cut derives the transparency from the difference. If names are given, the faces are
 * skipped, and an unknown name ends the run before a window is opened or a file written.
 */
using System.Numerics;
using Zelk;
using Console = System.Console;
using Zelk.Gallery;
using Zelk.Engine;
using HairColor = Zelk.Character.HairColor;
using Looks = Zelk.CreatureProto.GenderType;

// Takes the pictures among which a player chooses a face, with the looks that belong to each, and those of people to talk with.
// Usage: portraits CONTENT-FOLDER [NAME...], on any display; with names, such as Cook, it takes those people to talk with alone.
// Saves know a face by its place in the list, so new ones go to its end.
if (args is not [var content, .. var wanted])
{
    Console.Error.WriteLine("Usage: portraits CONTENT-FOLDER [NAME...]");
    return 2;
}

// Width and height alike; the framing in Sitting counts on a square.
const int Size = 512;
// Hair and beard are bare names here, because Describe writes them as they are and Take puts
// "Hair/" before them. The partners further down hold full paths instead.
Portrait[] portraits =
[
    new(Looks.Male, "Man", 2, HairColor.Brown, "Tail", "ShortBeard"),
    new(Looks.Female, "Woman", 3, HairColor.Dark, "Girl_PonyTail"),
    new(Looks.Male, "Settler_Man", 4, HairColor.DarkGray, "Businessman", "Mustache"),
    new(Looks.Female, "Medic", 1, HairColor.Foxy, "Girl_Bob"),
    new(Looks.Male, "Youth", 5, HairColor.Dark, "Facon"),
    new(Looks.Female, "Settler_Woman", 2, HairColor.Blond_2, "Girl_Braids"),
    new(Looks.Male, "Trader", 1, HairColor.Blond, "Businessman", "BeardAndMustache"),
    new(Looks.Female, "Stray_Woman", 4, HairColor.Dark, "Girl_Wavy"),
    new(Looks.Male, "Scout", 1, HairColor.Brown, "UniqueShort", "Whiskers"),
    new(Looks.Female, "Woman", 1, HairColor.Blond, "Girl_HighBangs"),
    new(Looks.Male, "Ferryman", 5, HairColor.Dark, "Hairless", "Beard"),
    new(Looks.Female, "Mechanic", 3, HairColor.Dark, "Girl_Bouffant"),
    new(Looks.Male, "Elder", 3, HairColor.Gray, "UniqueShort", "LongBeardAndMustache"),
    new(Looks.Female, "Settler_Woman", 5, HairColor.Dark, "Girl_PartedBangs"),
    new(Looks.Male, "Stray", 2, HairColor.Foxy, "Tail", "ShortBeardAndMustache"),
    new(Looks.Female, "Medic", 4, HairColor.Brown, "Girl_MediumBangs"),
    new(Looks.Male, "Warden", 4, HairColor.Dark, "UniqueShort"),
    new(Looks.Female, "Stray_Woman", 2, HairColor.Foxy, "Girl_Braids"),
    new(Looks.Male, "Man", 5, HairColor.Dark, "Businessman", "Mustache"),
    new(Looks.Female, "Woman", 4, HairColor.Gray, "Girl_Bouffant"),
    new(Looks.Male, "Cook", 1, HairColor.Blond_2, "Hairless", "BeardAndMustache"),
    new(Looks.Female, "Mechanic", 1, HairColor.Brown, "Girl_PonyTail"),
    new(Looks.Male, "Settler_Man", 3, HairColor.Brown, "Facon", "Beard"),
    new(Looks.Female, "Settler_Woman", 3, HairColor.Foxy, "Girl_Wavy"),
    new(Looks.Male, "Youth", 1, HairColor.Foxy, "Businessman"),
    new(Looks.Female, "Medic", 5, HairColor.Dark, "Girl_Braids"),
    new(Looks.Male, "Trader", 4, HairColor.DarkGray, "Tail", "Beard"),
    new(Looks.Female, "Stray_Woman", 1, HairColor.DarkGray, "Girl_HighBangs"),
    new(Looks.Male, "Listener", 2, HairColor.Blond, "UniqueShort"),
    new(Looks.Female, "Woman", 2, HairColor.Brown, "Girl_Bob"),
    new(Looks.Male, "Scout", 3, HairColor.Dark, "Hairless", "Whiskers"),
    new(Looks.Female, "Mechanic", 5, HairColor.Gray, "Girl_PartedBangs"),
    new(Looks.Male, "Man", 1, HairColor.Gray, "Facon", "ShortBeardAndMustache"),
    new(Looks.Female, "Settler_Woman", 1, HairColor.Blond_2, "Girl_MediumBangs"),
    new(Looks.Male, "Settler_Man", 5, HairColor.Dark, "UniqueShort", "ShortBeard"),
    new(Looks.Female, "Medic", 2, HairColor.Blond, "Girl_PonyTail"),
    new(Looks.Male, "Ferryman", 2, HairColor.Gray, "Businessman", "LongBeardAndMustache"),
    new(Looks.Female, "Stray_Woman", 3, HairColor.Brown, "Girl_Bouffant"),
    new(Looks.Male, "Stray", 4, HairColor.Brown, "Facon"),
];

// They are seen before the ground of the talk window, so theirs is left out.
(string Name, Person Looks)[] partners =
[
    ("Cook", new("Cook", 1, HairColors.Blond, "Idle", "Hair/BeardAndMustache")),
    ("Mechanic", new("Mechanic", 3, HairColors.Dark, "Idle", "Hair/Girl_Bouffant")),
    ("Warden", new("Warden", 5, HairColors.Dark, "Idle", "Worn/Helmet")),
    ("Ferryman", new("Ferryman", 2, HairColors.Foxy, "Idle", "Hair/UniqueShort", "Worn/Hat")),
    ("Listener", new("Listener", 2, HairColors.Brown, "Idle", "Hair/UniqueShort", "Worn/GasMask")),
    ("Youth", new("Youth", 5, HairColors.Dark, "Idle", "Hair/Facon")),
    ("Scout", new("Scout", 2, HairColors.Brown, "Idle", "Hair/UniqueShort")),
    ("Settler", new("Settler_Man", 4, HairColors.DarkGray, "Idle", "Hair/UniqueShort", "Hair/ShortBeardAndMustache")),
    ("Stray", new("Stray", 4, HairColors.Dark, "Idle", "Hair/Tail", "Worn/Scarf")),
    ("Keeper", new("Elder", 1, HairColors.Gray, "Idle", "Hair/UniqueShort", "Hair/LongBeardAndMustache")),
    ("Lidia", new("Stray_Woman", 3, HairColors.Foxy, "Idle", "Hair/Girl_Braids")),
    ("Danek", new("Elder", 2, HairColors.Gray, "Idle", "Hair/UniqueShort", "Hair/ShortBeardAndMustache", "Worn/Hat")),
    ("Rosa", new("Settler_Woman", 1, HairColors.Gray, "Idle", "Hair/Girl_Bouffant")),
    ("Dog", new("Dog", 0, "", "Idle")),
    ("Wolf", new("Wolf", 0, "", "Idle")),
];

// One unknown name refuses the whole run, even if the others are known. Case counts, so "cook" is
// not "Cook". If all are known the result is null, which the pattern does not match.
if (wanted.FirstOrDefault(x => !partners.Any(partner => partner.Name == x)) is { } stranger)
{
    Console.Error.WriteLine($"Nobody knows how '{stranger}' looks. Add a line to 'partners' in tools/portraits/Program.cs, which has {string.Join(", ", partners.Select(x => x.Name))}.");
    return 2;
}

DataTypes.Add(typeof(Game).Assembly);
var host = new WindowHost("Portraits", Size, Size);
// With names given the condition fails at once, so no face is touched.
for (var i = 0; wanted is [] && i < portraits.Length; i++)
{
    // A new App for each face, disposed at the end of the pass, so that sitter, lamps and camera
    // do not pile up in one scene.
    using var app = new App(host, content);
    var picture = portraits[i].Take(host, app);
    // Numbers start at 1, so the entry at index 0 becomes face 1. Picture and data file share this
    // path and differ only in their ending.
    var name = Path.Combine(content, $"{AvaProto.AvaFolder}{i + 1}");
    Directory.CreateDirectory(Path.GetDirectoryName(name)!);
    File.WriteAllBytes(name + ".png", picture.EncodePng());
    File.WriteAllText(name + ".asset", portraits[i].Describe());
}
// Without names all partners are taken. The order is that of the table, not of the arguments, and
// a name given twice is still taken once.
foreach (var (name, looks) in partners.Where(x => wanted is [] || wanted.Contains(x.Name)))
{
    // Runs once per ground, each time with a new App but the same setup, so that a pixel in one
    // picture matches the same pixel in the other. The texture is read by Cut after its App is
    // disposed, so it must outlive it.
    Texture Take(Zelk.Engine.Color ground)
    {
        using var app = new App(host, content);
        return Sitting.Take(host, app, looks, ground);
    }
    // The black one has to come first, as Cut takes its colours from that one.
    File.WriteAllBytes(Path.Combine(content, $"Entities/Character/{name}.png"), Sitting.Cut(Take(Zelk.Engine.Color.Black), Take(Zelk.Engine.Color.White)).EncodePng());
}
return 0;

static class Sitting
{
    /// <summary>
    /// Expects an App with a scene that is still empty of cameras and figures, fills it and returns
    /// the picture. The ground is the colour the camera clears to, so it shows wherever nothing is
    /// drawn.
    /// </summary>
    public static Texture Take(WindowHost host, App app, Person looks, Zelk.Engine.Color ground)
    {
        var owner = new SceneObject("Sitter") { Euler = new Vector3(0, 158, 0) };
        // Height of the eyes and field of view. At a distance of 4.6, 19 degrees show about 1.5
        // units of a person; the 27 for animals show about 2.2, around a point at 1.2.
        var (eyes, width) = (3.12f, 19f);
        if (looks.Body is "Dog" or "Wolf")
        {
            Person.EnterAnimal(owner, looks.Body).Play(looks.Pose);
            (eyes, width) = (1.2f, 27);
        }
        else
            looks.Enter(owner);
        Light();
        // Stands 0.1 above the eyes and is then turned to them, so it looks down very slightly.
        var camera = new SceneObject("Camera") { Tag = Camera.MainTag, Position = new Vector3(0, eyes + 0.1f, -4.6f) }.Add<Camera>();
        (camera.FieldOfView, camera.ClearMode, camera.Background) = (width, ClearMode.Color, ground);
        camera.SceneObject.LookAt(new Vector3(0, eyes, 0));
        return host.Picture(app, 40);
    }

    /// <summary>A lamp from the left, a little light from the room, and a cool one from behind that draws the outline.</summary>
    static void Light()
    {
        // Fog is turned off so that it tints neither the sitter nor the ground, which Cut needs to
        // differ by brightness alone.
        var air = Surroundings.Current;
        (air.Fog, air.SunDirection, air.SunColor) = (false, new Vector3(0.85f, -0.55f, 0.6f), new Zelk.Engine.Color(1.35f, 1.18f, 0.98f));
        air.SetAmbient(new Zelk.Engine.Color(0.42f, 0.46f, 0.55f));
        // At z 1.7 it is behind the sitter, who is at zero, while the camera is at -4.6.
        var rim = new SceneObject("Rim") { Position = new Vector3(2.6f, 4.4f, 1.7f) }.Add<Light>();
        (rim.Color, rim.Intensity, rim.Range) = (new Zelk.Engine.Color(0.62f, 0.8f, 1), 9, 9);
    }

    /// <summary>What is as bright before black as before white hides the ground; what differs lets it through.</summary>
    public static Texture Cut(Texture onBlack, Texture onWhite)
    {
        // Brightness is curved and glows a little, so neither ground comes out pure.
        const float Glow = 0.08f;
        var cut = new Texture(onBlack.Width, onBlack.Height);
        // The full difference between the grounds, measured near a corner. That pixel must show
        // bare ground: a figure reaching into it would make the value too small and spoil the
        // alpha of the whole picture.
        var apart = onWhite[4, cut.Height - 4].G - onBlack[4, cut.Height - 4].G;
        for (var y = 0; y < cut.Height; y++)
            for (var x = 0; x < cut.Width; x++)
            {
                var (dark, light) = (onBlack[x, y], onWhite[x, y]);
                // Only green is compared. Bare ground differs by all of apart, giving -0.08 /
                // 0.84, clamped to 0; an opaque pixel differs by nothing, giving 0.92 / 0.84,
                // clamped to 1; half the difference gives 0.42 / 0.84 = 0.5. The margin on both
                // ends swallows small errors.
                var alpha = Maths.Clamp01((1 - ((light.G - dark.G) / apart) - Glow) / (1 - (2 * Glow)));
                // Before black a pixel holds its colour times alpha, so dividing brings the colour
                // back: 0.2 at alpha 0.5 becomes 0.4. Below 0.02 the pixel is cleared, which also
                // avoids dividing by zero.
                cut[x, y] = alpha < 0.02f ? Zelk.Engine.Color.Clear : new(dark.R / alpha, dark.G / alpha, dark.B / alpha, alpha);
            }
        return cut;
    }
}

/// <summary>
/// One choosable face, used for the picture by Take and for the data by Describe. The gender goes
/// only into the data and the body only into the picture, so the two must be kept in agreement by
/// hand.
/// </summary>
sealed record Portrait(Looks Gender, string Body, int Skin, HairColor Color, string Hair, string Beard = "")
{
    /// <summary>
    /// Stands for no hair: Describe writes it like any other name, but Take must drop it and load
    /// no model.
    /// </summary>
    const string Bald = "Hairless";

    /// <summary>
    /// From the game's hair colours to those the figures are drawn with. Take throws for a colour
    /// that has no entry, so a new one must be added here before a portrait uses it.
    /// </summary>
    static readonly Dictionary<HairColor, string> Colors = new()
    {
        [HairColor.Dark] = HairColors.Dark, [HairColor.Brown] = HairColors.Brown, [HairColor.Blond] = HairColors.Blond, [HairColor.Blond_2] = HairColors.LightBlond,
        [HairColor.Foxy] = HairColors.Foxy, [HairColor.Gray] = HairColors.Gray, [HairColor.DarkGray] = HairColors.DarkGray,
    };

    public Texture Take(WindowHost host, App app)
    {
        // Leaves out an empty beard and a bald head: "Hairless" with "Beard" gives just
        // "Hair/Beard".
        string[] things = [.. new[] { Hair, Beard }.Where(x => x.Length > 0 && x != Bald).Select(x => "Hair/" + x)];
        return Sitting.Take(host, app, new Person(Body, Skin, Colors[Color], "Idle", things), Zelk.Engine.Color.Hex("#4a4a3a"));
    }

    /// <summary>
    /// With two dollar signs only doubled braces are filled in, so the single ones stay as JSON. An
    /// empty beard is written as "Shaved", and skin 2 as "Skin_2". Values are not escaped, so names
    /// must hold no quotes or backslashes.
    /// </summary>
    public string Describe() =>
        $$"""{ "type": "AvaProto", "gender": "{{Gender}}", "hairColor": "{{Color}}", "hair": "{{Hair}}", "beard": "{{(Beard.Length > 0 ? Beard : "Shaved")}}", "skin": "Skin_{{Skin}}" }""" + "\n";
}
