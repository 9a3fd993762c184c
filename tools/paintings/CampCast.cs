/*
 * Turns a person named by a layout into a figure in the scene, with looks from a table and place,
 * turn and pose from the layout. A name that the table lacks is entered as an animal of that name.
 */
using Zelk.Engine;
using Zelk.Gallery;

/// <summary>Who plays the parts that the camp's layout names.</summary>
static class CampCast
{
    /// <summary>
    /// The key is the layout's name and the first argument the body, and they may differ: "Guard"
    /// has the body "Warden". The "Idle" given here is replaced by the layout's pose in Place.
    /// </summary>
    static readonly Dictionary<string, Person> People = new()
    {
        ["Cook"] = new("Cook", 1, HairColors.Blond, "Idle", "Hair/BeardAndMustache", "Worn/Bandana"),
        ["Youth"] = new("Youth", 5, HairColors.Dark, "Idle", "Hair/Facon"),
        ["Scout"] = new("Scout", 2, HairColors.Brown, "Idle", "Hair/UniqueShort", "Worn/Cap", "Worn/Rucksack", "Weapons/HuntingRifle"),
        ["Trainer"] = new("Settler_Man", 4, HairColors.DarkGray, "Idle", "Hair/UniqueShort", "Hair/ShortBeardAndMustache"),
        ["Guard"] = new("Warden", 5, HairColors.Dark, "Idle", "Worn/Helmet", "Weapons/Carbine"),
        ["Mask"] = new("Listener", 2, HairColors.Brown, "Idle", "Worn/GasMask", "Items/Geiger"),
        ["Wanderer"] = new("Ferryman", 2, HairColors.Foxy, "Idle", "Hair/UniqueShort", "Worn/Hat"),
        ["Mechanic"] = new("Mechanic", 3, HairColors.Dark, "Idle", "Hair/Girl_Bouffant"),
    };

    /// <summary>Puts whoever belongs to a spot of the layout there; a dog serves for what is no person.</summary>
    public static void Place(LayoutPerson spot)
    {
        // Made before the lookup, because person and animal alike are entered into it.
        var made = new SceneObject(spot.Name)
        {
            Position = new(spot.Position[0], spot.Position[1], spot.Position[2]),
            Rotation = Rotations.Yaw(spot.Yaw),
        };
        // The with expression copies the entry, so the shared table keeps its own pose and two
        // spots of one name can stand differently.
        if (People.TryGetValue(spot.Name, out var person))
            (person with { Pose = spot.Pose }).Enter(made);
        else
            Person.EnterAnimal(made, spot.Name).Play(spot.Pose);
    }
}
