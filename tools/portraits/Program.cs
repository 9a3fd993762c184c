using System.Numerics;
using Zelk;
using Console = System.Console;
using Zelk.Gallery;
using Zelk.Engine;
using HairColor = Zelk.Character.HairColor;
using Looks = Zelk.CreatureProto.GenderType;

// Takes the pictures among which a player chooses a face, and writes the looks that belong to each.
// Usage: portraits CONTENT-FOLDER, on any display.
if (args is not [var content])
{
    Console.Error.WriteLine("Usage: portraits CONTENT-FOLDER");
    return 2;
}

const int Size = 512;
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
];

DataTypes.Add(typeof(Game).Assembly);
var host = new WindowHost("Portraits", Size, Size);
for (var i = 0; i < portraits.Length; i++)
{
    using var app = new App(host, content);
    var picture = portraits[i].Take(host, app);
    var name = Path.Combine(content, $"{AvaProto.AvaFolder}{i + 1}");
    Directory.CreateDirectory(Path.GetDirectoryName(name)!);
    File.WriteAllBytes(name + ".png", picture.EncodePng());
    File.WriteAllText(name + ".asset", portraits[i].Describe());
}
return 0;

sealed record Portrait(Looks Gender, string Body, int Skin, HairColor Color, string Hair, string Beard = "")
{
    static readonly Dictionary<HairColor, string> Colors = new()
    {
        [HairColor.Dark] = HairColors.Dark, [HairColor.Brown] = HairColors.Brown, [HairColor.Blond] = HairColors.Blond, [HairColor.Blond_2] = HairColors.LightBlond,
        [HairColor.Foxy] = HairColors.Foxy, [HairColor.DarkGray] = HairColors.DarkGray,
    };

    public Texture Take(WindowHost host, App app)
    {
        var owner = new SceneObject("Sitter") { Euler = new Vector3(0, 158, 0) };
        string[] things = Beard.Length > 0 ? ["Hair/" + Hair, "Hair/" + Beard] : ["Hair/" + Hair];
        new Person(Body, Skin, Colors[Color], "Idle", things).Enter(owner);
        var air = Surroundings.Current;
        (air.Fog, air.SunDirection) = (false, new Vector3(-0.55f, -0.5f, 0.75f));
        var camera = new SceneObject("Camera") { Tag = Camera.MainTag, Position = new Vector3(0, 3.22f, -4.6f) }.Add<Camera>();
        (camera.FieldOfView, camera.ClearMode, camera.Background) = (19, ClearMode.Color, Zelk.Engine.Color.Hex("#4a4a3a"));
        camera.SceneObject.LookAt(new Vector3(0, 3.12f, 0));
        return host.Picture(app, 40);
    }

    public string Describe() =>
        $$"""{ "type": "AvaProto", "gender": "{{Gender}}", "hairColor": "{{Color}}", "hair": "{{Hair}}", "beard": "{{(Beard.Length > 0 ? Beard : "Shaved")}}" }""" + "\n";
}
