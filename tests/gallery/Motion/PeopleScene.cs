/*
 * Lines up sixteen people in three staggered rows, with a dog and a wolf in front, each person
 * with their own body, skin, hair, pose and things. Stand works out place and turn from column and
 * row, lets Person dress the object and records it in people. Check goes through that list and
 * measures the bones.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Everyone side by side, from the game's camera: each should be known at a glance.</summary>
public sealed class PeopleScene : GalleryScene
{
    readonly List<SceneObject> people = [];

    public override void Build()
    {
        _ = new Yard(new Vector3(0.1f, 15.1f, -6.9f), new Vector3(0.1f, 1.45f, 1), 37);
        Stand(0, 0, "Scout", 2, HairColors.Brown, "Idle", "Hair/UniqueShort", "Worn/Cap", "Worn/Rucksack", "Weapons/HuntingRifle");
        Stand(1, 0, "Listener", 2, HairColors.Brown, "Idle_Think", "Worn/GasMask");
        Stand(2, 0, "Ferryman", 2, HairColors.Foxy, "Idle_Hip", "Hair/UniqueShort", "Worn/Hat");
        Stand(3, 0, "Warden", 5, HairColors.Dark, "Idle", "Worn/Helmet", "Weapons/Carbine");
        Stand(4, 0, "Cook", 1, HairColors.Blond, "Idle_Hips", "Hair/BeardAndMustache", "Worn/Bandana");
        Stand(0, 1, "Settler_Man", 4, HairColors.DarkGray, "Idle_Fold", "Hair/UniqueShort", "Hair/ShortBeardAndMustache");
        Stand(1, 1, "Mechanic", 3, HairColors.Dark, "Idle_Hip", "Hair/Girl_Bouffant");
        Stand(2, 1, "Elder", 3, HairColors.Gray, "Idle_Warm", "Hair/Girl_Wavy", "Hair/LongBeardAndMustache");
        Stand(3, 1, "Youth", 5, HairColors.Dark, "Idle_Hips", "Hair/Facon");
        Stand(4, 1, "Medic", 1, HairColors.Blond, "Idle_Think", "Hair/Girl_Bob");
        Stand(0, 2, "Stray", 1, HairColors.Foxy, "Idle", "Hair/Facon", "Hair/Beard");
        Stand(1, 2, "Trader", 4, HairColors.Dark, "Idle_Smoke", "Hair/UniqueShort", "Hair/Mustache");
        Stand(2, 2, "Settler_Woman", 2, HairColors.LightBlond, "Idle", "Hair/Girl_Braids");
        Stand(3, 2, "Stray_Woman", 5, HairColors.Dark, "Idle_Hips", "Hair/Girl_Wavy", "Worn/Scarf");
        Stand(4, 2, "Man", 2, HairColors.Brown, "Idle_Fold", "Hair/Tail", "Hair/ShortBeard", "Worn/PlateVest");
        // Column -1 puts him to the left of the first column. He is the one with the jacket that
        // Check looks for.
        Stand(-1, 1, "Man", 4, HairColors.Dark, "Idle_Fold", "Hair/UniqueShort", "Worn/Jacket");
        Beast("Dog", new Vector3(0.5f, 0, -2.6f), 200);
        Beast("Wolf", new Vector3(6.3f, 0, -2.2f), 250);
    }

    public override void Check()
    {
        App.Current.RunFrames(60);
        foreach (var person in people)
        {
            // They stand where they were put, upright and on their feet.
            Assert.InRange(person.FindDeep("mixamorig:Head")!.Position.Y, 2.6f, 3.2f);
            // Above the ground but close to it, so nobody floats or sinks in. The band for the
            // head likewise shows that nobody has collapsed.
            Assert.InRange(person.FindDeep("mixamorig:LeftFoot")!.Position.Y, 0.1f, 0.35f);
        }
        // Sleeves bend with the arms in them.
        var wearer = people.Find(x => x.FindDeep("Jacket") != null)!;
        // The jacket must hang on the very bone of the wearer, not on one of its own with the same
        // name, or the sleeve would not follow the arm.
        Assert.Contains(wearer.FindDeep("mixamorig:LeftForeArm"), wearer.FindDeep("Jacket")!.GetInChildren<SkinnedRenderer>()!.Bones);
    }

    void Stand(int column, int row, string body, int skin, string hair, string pose, params string[] things)
    {
        // Odd rows move 0.9 to the right, so that people look through the gaps. Column 4 in row 1
        // stands at x = 2 * 2.36 + 0.9 = 5.62 and z = 2.9 - 1.6 = 1.3.
        var at = new Vector3(((column - 2) * 2.36f) + (row % 2 * 0.9f), 0, (row * 2.9f) - 1.6f);
        // Facing the camera with a small turn that looks random but stays the same on each run.
        // Columns 0 to 4 give 168, 180, 192, 174 and 186 degrees; column -1 gives 156, since the
        // remainder of a negative number is negative.
        var person = new SceneObject(body) { Position = at, Rotation = Rotations.Yaw(180 + ((column * 7 % 5 * 6) - 12)) };
        people.Add(person);
        new Person(body, skin, hair, pose, things).Enter(person);
    }

    /// <summary>
    /// Animals stay out of people, because Check asks for human bones.
    /// </summary>
    static void Beast(string model, Vector3 at, float yaw) =>
        Person.EnterAnimal(new SceneObject(model) { Position = at, Rotation = Rotations.Yaw(yaw) }, model);
}
