/*
 * Lines up eighteen settlers in two rows and checks how headgear and shields sit on the body.
 * Build enters ten tones of skin first and then one person for each entry of Clothes, so entry i
 * of Clothes is found at people[10 + i]. Check relies on that order when it picks out two of them
 * by number.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>What people are like and wear: every tone of skin above, hats, masks and shields below.</summary>
public sealed class LooksScene : GalleryScene
{
    /// <summary>
    /// Pieces of JSON that Enter puts into the character's record. Check counts on their places, so
    /// new ones belong at the end.
    /// </summary>
    static readonly string[] Clothes =
    [
        "\"cap\":{\"class\":\"Uniform\",\"proto\":\"Hat\"}",
        "\"cap\":{\"class\":\"Uniform\",\"proto\":\"Helmet\"}",
        "\"head_mask\":{\"class\":\"Uniform\",\"proto\":\"GasMask\"}",
        "\"head_mask\":{\"class\":\"Uniform\",\"proto\":\"Scarf\"},\"cap\":{\"class\":\"Uniform\",\"proto\":\"HardHat\"}",
        "\"armor\":{\"class\":\"Uniform\",\"proto\":\"Jacket\"}",
        "\"armor\":{\"class\":\"Uniform\",\"proto\":\"PlateVest\"},\"rucksack\":{\"class\":\"Uniform\",\"proto\":\"Rucksack\"}",
        "\"rucksack\":{\"class\":\"Uniform\",\"proto\":\"DoorShield\"},\"item1\":{\"class\":\"Weapon\",\"proto\":\"Machete\"}",
        "\"rucksack\":{\"class\":\"Uniform\",\"proto\":\"DoorShield\"},\"item1\":{\"class\":\"Weapon\",\"proto\":\"HuntingRifle\"}",
    ];

    readonly List<CharacterComponent> people = [];

    public override int PictureFrames => 60;

    public override void Build()
    {
        _ = new Yard(new Vector3(0, 10, -9), new Vector3(0, 1.6f, 1.2f), 40);
        App.Current.Assets.Load<Template>("Game")!.Instantiate();
        // Centres the row on zero: skin 1 stands at -7.65 and skin 10 at 7.65.
        for (var skin = 1; skin <= 10; skin++)
            Enter(skin % 2 == 0 ? "Man" : "Woman", new Vector3((skin * 1.7f) - 9.35f, 0, 3.5f), $"\"skin\":\"{skin}\"");
        for (var i = 0; i < Clothes.Length; i++)
            Enter(i % 2 == 0 ? "Woman" : "Man", new Vector3((i * 1.8f) - 6.3f, 0, 0), Clothes[i]);
    }

    public override void Check()
    {
        App.Current.RunFrames(10);
        // 11 is Clothes[1], the helmet, and 16 is Clothes[6], the door shield with a machete.
        var (helmet, shield) = (people[11], people[16]);
        Assert.False(helmet.Skeleton!.HairLink!.Active);
        // The record names the shield as a rucksack, yet with the machete in use it must hang from
        // the shield's link and leave the back empty.
        Assert.Empty(shield.Skeleton!.RucksackLink!.Children);
        Assert.Single(shield.Skeleton!.ShieldLink!.Children);
        // Clearing the cap changes the character's data; the call after it brings the figure into
        // line, and no frame is run before the result is checked.
        helmet.Character.Cap = null;
        helmet.InvalidateCap();
        Assert.True(helmet.Skeleton.HairLink!.Active);
        Assert.Empty(helmet.Skeleton.CapLink!.Children);
    }

    void Enter(string body, Vector3 at, string more)
    {
        var character = App.Current.Assets.Load<Template>("Entities/Creature/" + body)!.Instantiate(at, Rotations.Yaw(180)).Get<CharacterComponent>()!;
        // A comma stands before the inserted piece, so it must not be empty.
        character.LoadEntity($$"""{"class":"Character","proto":"{{body}}","character":"Settler","fraction":"settlers",{{more}}}""");
        people.Add(character);
    }
}
