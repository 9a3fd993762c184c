/*
 * Lists the views to paint and sets up the scene for each. Build sets the hour, builds the level,
 * adds what the motif's name calls for and at last places the main camera; a name without a branch
 * of its own gets the people of the layout. The static helpers put models, figures and lights
 * straight into the scene of the current App, so one must exist before Build is called. The caller
 * makes a new App for each motif, which keeps the things of one view out of the next.
 */
using System.Numerics;
using Zelk.Engine;
using Zelk.Gallery;

namespace Zelk.Paintings;

/// <summary>A place of the game at an hour, and from where it is looked at.</summary>
sealed record Motif(string Name, string Place, float Hour, Vector3 From, Vector3 At, float FieldOfView = 40, string Folder = "Loading")
{
    /// <summary>
    /// The name does two jobs: Build picks its branch by it, and the picture is saved under it as a
    /// .jpg in the motif's folder, so a rename must be made in Build as well. Entries made with Met
    /// go to the folder "World", the others to "Loading". "Pass" and "Pass_Empty" share hour and
    /// camera and differ only in that the second has no branch, and so no climbers.
    /// </summary>
    public static readonly Motif[] All =
    [
        new("loading_0", "Camp", 20, new(-4.2f, 2.4f, -7.6f), new(0.8f, 2.8f, 3)),
        new("loading_1", "Camp", 12, new(14, 5, -14), new(-2, 2.5f, 2)),
        new("loading_2", "Camp", 22, new(0.6f, 1.9f, -4.6f), new(-3, 2.4f, 2), 46),
        new("loading_3", "Camp", 19.5f, new(-4, 2.2f, -14), new(-8, 3, 0)),
        new("loading_4", "Camp", 17, new(12, 2.4f, -4), new(2, 3, 4)),
        new("loading_5", "Camp", 20, new(3.4f, 3, 4.6f), new(-6, 1.6f, -6)),
        new("loading_6", "Camp", 18.5f, new(-14, 8.5f, 12), new(2, 0.5f, -2)),
        new("loading_7", "Street", 17, new(-16, 3, -8), new(4, 2.5f, 3)),
        new("loading_8", "Street", 20, new(10, 2.6f, -12), new(2, 2.5f, 4)),
        new("loading_9", "Street", 9, new(-15, 2.2f, 4), new(0, 2.6f, -2)),
        new("loading_10", "Street", 12, new(17, 3, -11), new(4, 2.6f, 4)),
        new("loading_11", "Street", 0, new(-12, 2.4f, 8), new(4, 2.4f, 0)),
        new("loading_12", "Street", 18, new(-6, 2, -8), new(8, 3, 2)),
        new("loading_13", "Camp", 8, new(-1, 2.4f, -14), new(3.5f, 3, 2)),
        new("DeathScreen", "Street", 20, new(-1.2f, 2.3f, -3.6f), new(0.5f, 1.5f, 3), 50),
        Met("Strays", "Way_Wreck", 17, new(-10.5f, 4.6f, -8.5f), new(0.5f, 1.6f, 0.5f)),
        Met("Wolves", "Way_Halt", 19.4f, new(-12.8f, 1, 3.4f), new(-9.6f, 2.1f, 12)),
        Met("Hunt", "Way_Den", 9, new(-12, 1.5f, -9.5f), new(-4, 1.6f, -2)),
        Met("Caravan", "Way_Halt", 11, new(-6, 3, -8), new(2.4f, 1.9f, 1.6f)),
        Met("Tide", "Landing", 17.5f, new(-3, 2.8f, -10), new(4, 1.2f, 4)),
        Met("Fog", "Way_Den", 18.8f, new(-15, 2.2f, -9), new(2, 2.6f, -2)),
        Met("Post", "Way_Halt", 20.3f, new(-15.5f, 1.7f, -13.6f), new(0, 3.1f, -9.6f)),
        Met("Lorry", "Camp", 13, new(-14.5f, 2.6f, -11.6f), new(-11, 2.2f, -4.6f)),
        Met("Rain", "Way_Halt", 9.5f, new(10.5f, 2.6f, -13), new(9.5f, 1.7f, -2)),
        Met("Children", "Way_Wreck", 10, new(-14.4f, 1.9f, -15), new(-7, 1.75f, -8)),
        Met("Walker", "Street", 19.5f, new(-15.6f, 1.9f, 4.2f), new(0, 2.3f, -1), 52),
        Met("Voice", "Way_Halt", 19.5f, new(3.4f, 1.5f, -5.6f), new(0.9f, 0.8f, 0)),
        Met("Pot", "Way_Wreck", 9, new(-8, 2.4f, 9), new(3, 1.9f, 0)),
        Met("Nests_Burnt", "LastWater", 19, new(-1.5f, 2.6f, -5.5f), new(-8, 3, 3.5f), 46),
        Met("Nests_Moved", "LastWater", 19.5f, new(-17.5f, 3.6f, 1.5f), new(-23.4f, 1.5f, 9.5f), 44),
        Met("Nests_Left", "LastWater", 10, new(1.5f, 2.2f, -8), new(-5, 1.3f, 4), 46),
        Met("Boat_Tight", "Landing", 18.5f, new(6.5f, 2.8f, 0.5f), new(15, 2, 11), 44),
        Met("Boat_Stolen", "Landing", 9, new(24, 4.6f, 2), new(15.5f, 1.8f, 11.5f), 46),
        Met("Chair", "Dam", 20, new(-1.5f, 2.9f, 3.4f), new(-2.6f, 1.5f, 16.5f), 50),
        Met("Ferry", "Landing", 19.4f, new(7.5f, 2.6f, 1.5f), new(17, 3.2f, 11.6f), 44),
        Met("Pass", "Way_Den", 10, new(7.6f, 2, -6.6f), new(18.5f, 3.2f, -14.4f)),
        Met("Pass_Empty", "Way_Den", 10, new(7.6f, 2, -6.6f), new(18.5f, 3.2f, -14.4f)),
        Met("Tide_Camp", "Camp", 17, new(-6.6f, 3.3f, -2.8f), new(4, 2.5f, 4.6f), 44),
        Met("Boots", "Way_Wreck", 9, new(-14.6f, 2.4f, -7.4f), new(-10, 1.1f, -0.6f)),
    ];

    /// <summary>Who fights in the street.</summary>
    static readonly Dictionary<string, Person> Street = new()
    {
        ["Scout"] = new("Scout", 2, HairColors.Brown, "Kneel_Aim", "Hair/UniqueShort", "Worn/Cap", "Weapons/HuntingRifle"),
        ["Warden"] = new("Warden", 5, HairColors.Dark, "Idle", "Worn/Helmet", "Weapons/Carbine"),
        ["Medic"] = new("Medic", 1, HairColors.Foxy, "Kneel_Aim", "Hair/Girl_Bob", "Worn/Rucksack", "Weapons/Carbine"),
        ["Stray"] = new("Stray", 3, HairColors.Dark, "Idle", "Hair/Tail", "Worn/Scarf", "Weapons/HuntingRifle"),
        ["Stray_Woman"] = new("Stray_Woman", 4, HairColors.Dark, "Idle", "Hair/Girl_Wavy", "Weapons/HuntingRifle"),
    };

    /// <summary>
    /// Indexed with i % 4, and the heads below with i % 5, so a change of either length must be
    /// carried into those remainders. As 4 and 5 share no factor, body and head repeat as a pair
    /// only after 20 figures, more than the nine of the largest group.
    /// </summary>
    static readonly string[] Bodies = ["Youth", "Settler_Woman", "Man", "Woman"];
    static readonly string[] Heads = ["Hair/UniqueShort", "Hair/Girl_Braids", "Hair/Tail", "Hair/Girl_PonyTail", "Hair/Facon"];

    /// <summary>
    /// Both limits count as day: 17.5 is still light, 18 is dark, and so is 0.
    /// </summary>
    bool IsDark => Hour is < 6.5f or > 17.5f;

    /// <summary>Whom or what the party meets on its way.</summary>
    static Motif Met(string name, string place, float hour, Vector3 from, Vector3 at, float view = 40) => new(name, place, hour, from, at, view, "World");

    /// <summary>
    /// One branch at most runs before the last else, and only that else enters the layout's people.
    /// A motif with a branch must therefore bring everybody it wants to show. The level is built
    /// first, because some branches look up its objects by name or measure its ground.
    /// </summary>
    public void Build()
    {
        Surroundings.Current.SetHour(Hour);
        var layout = Layout.Load("Levels/" + Place)!;
        layout.Build("Levels/" + Place, IsDark);
        if (Name == "DeathScreen")
            new Person("Trader", 2, HairColors.Brown, "Die", "Hair/Tail", "Worn/Rucksack").Enter(new SceneObject("Fallen") { Position = new(-0.6f, 0, 1.4f), Euler = new(0, 100, 0) });
        else if (Name == "Boots")
            App.Current.Assets.Load<Template>("Models/Ground/Boots")!.Instantiate(OnGround(-11.2f, -2.4f), Rotations.Yaw(205));
        else if (Name == "Tide")
        {
            // Drowned, its rim would still show through the flood.
            App.Current.Scene.Find("Pond")!.SetActive(false);
            // Stretched twentyfold across while the height stays 1. The surface lies at 0.62, well
            // below the camera at 2.8.
            App.Current.Assets.Load<Template>("Models/Ground/Water")!.Instantiate(new Vector3(6, 0.62f, 16), Quaternion.Identity).LocalScale = new(20, 1, 20);
        }
        else if (Name == "Fog")
            (Surroundings.Current.FogDensity, Surroundings.Current.FogStart) = (0.09f, 2);
        else if (Name == "Children")
            for (var i = 0; i < 9; i++)
                Walk(Bodies[i % 4], i % 5 + 1, OnGround(-10.6f + (1.1f * i), -8.7f + (0.1f * i)), 262, 0.44f + (0.05f * (8 - i)), Heads[i % 5]);
        else if (Name == "Pass")
            for (var i = 0; i < 9; i++)
                Climb(i, OnGround(21 - (0.64f * i), -8.4f - (1.5f * i)));
        else if (Name == "Tide_Camp")
        {
            // Nobody is left to light anything.
            foreach (var lit in (string[])["Campfire", "Camp_Lights"])
                App.Current.Scene.Find(lit)!.SetActive(false);
            // The flood stands at 1.8, so the camera at 3.3 still looks down on it.
            App.Current.Assets.Load<Template>("Models/Ground/Water")!.Instantiate(new Vector3(0, 1.8f, 0), Quaternion.Identity).LocalScale = new(20, 1, 20);
        }
        else if (Name == "Boat_Tight")
            for (var i = 0; i < 9; i++)
                Walk(Bodies[i % 4], i % 5 + 1, new(10.4f + (0.75f * i), 0, 7.6f + (0.3f * (i % 3))), 60 + (17 * (i % 4)), 0.5f + (0.03f * (i * 5 % 9)));
        else if (Name == "Chair")
        {
            // Walk serves for someone seated too, as the pose is merely its last argument.
            Walk("Woman", 2, new(1, 0, 13.4f), 180, 1, "Hair/Girl_Braids", "Sit");
            Lantern(new(1.7f, 1.1f, 10.7f));
            // The hall has no ceiling, since one looks down into it.
            for (var i = 0; i < 8; i++)
                Put("Buildings/Wall_Concrete", new(-28 + (8 * i), 1.6f, 21), new(0, 180, 0), 4);
        }
        else if (Name == "Ferry")
            Lantern(new(15.6f, 2.2f, 9.4f));
        else if (Name == "Walker")
            Walk("Man", 2, new(-9.5f, 0, 2.4f), 288, 1);
        else if (Name == "Nests_Moved")
        {
            // The stones lie close to the point the camera looks at. The five newts after them
            // form a slanting row from x -19.6, z 4 to x -17.6, z 10, all turned the same way.
            App.Current.Assets.Load<Template>("Models/Nature/Warm_Stones")!.Instantiate(new Vector3(-23, 1.07f, 9), Quaternion.Identity);
            for (var i = 0; i < 5; i++)
                Hatched(new(-19.6f + (0.5f * i), 0.9f, 4 + (1.5f * i)), 330);
        }
        else if (Name == "Nests_Left")
            for (var i = 0; i < 4; i++)
                Hatched(new(-4.6f + (1.9f * i), -0.05f, -1.6f + (0.5f * (i % 2))), 20 + (35 * i));
        else if (Name == "Wolves")
            for (var i = 0; i < 3; i++)
                Person.EnterAnimal(new SceneObject("Wolf") { Position = new(-11.7f + (2.2f * i), 1.1f + (0.2f * i), 11.8f), Rotation = Rotations.Yaw(165 + (12 * i)) }, "Wolf").Play("Idle");
        else if (Name == "Hunt")
            Person.EnterAnimal(new SceneObject("Wolf") { Position = new(-5.4f, 0.1f, -3), Rotation = Rotations.Yaw(75) }, "Wolf").Play("Idle");
        else if (Name == "Post")
        {
            // Twenty posts from x -10.6 to 21.7, each tilted by 13 degrees. The row drifts from z
            // -11 to -8.72, so it runs slightly askew.
            for (var i = 0; i < 20; i++)
                Put("Buildings/Post", new(-10.6f + (1.7f * i), -0.2f, -11 + (0.12f * i)), new(0, 0, 13));
            Lantern(new(-11.3f, 2.4f, -11.2f));
        }
        else if (Name == "Voice")
        {
            // Set below zero height, as is the rucksack after it, and enlarged by 1.7.
            Put("Items/Radio", new(1.7f, -0.25f, -2.4f), new(0, 200, 0), 1.7f);
            Put("Worn/Rucksack", new(2.9f, -0.35f, -1.4f), new(0, 357, 0));
        }
        else if (Name == "Rain")
        {
            // Seven people, each with a vessel; the different remainders keep neighbours from
            // looking alike.
            for (var i = 0; i < 7; i++)
            {
                // They stand 1.9 apart from x 4 to 15.4, while z goes round through -3.4, -1 and
                // 1.4, which makes three staggered rows instead of a line.
                Vector3 spot = new(4 + (1.9f * i), -0.1f, -3.4f + (2.4f * (i % 3)));
                Walk(Bodies[i % 4], i % 5 + 1, spot, 150 + (23 * (i % 4)), 1, Heads[i % 5], i % 2 == 0 ? "Idle_Panic" : "Idle_Stretch");
                // Figures 1 and 5 get a pot, the other five a bucket. The offset is from the
                // person's own spot, so the vessel moves along if the spot does.
                Put(i % 4 == 1 ? "Furniture/Cooking_Pot" : "Furniture/Bucket", spot + new Vector3(0.8f, 0, -1.1f), default);
            }
            App.Current.Assets.Load<Template>("Particles/Rain")!.Instantiate(new Vector3(9, 0, -4), Quaternion.Identity);
            (Surroundings.Current.FogDensity, Surroundings.Current.FogStart) = (0.02f, 6);
        }
        else if (Name == "Lorry")
        {
            Sign(new(-11.2f, 2.25f, -5.85f), 31, "#e9e2c8", "A. Marek\nT. Vos\nI. Lunt\nS. Orel\nP. Kray\nO. Dahl\nE. Rusk\nM. Iver\nY. Toll\nB. Senn\nK. Abel");
            // Has the same turn as the list, but stands apart from it and at 0.014 is almost twice
            // the default size.
            Sign(new(-10.85f, 1.5f, -6.25f), 31, "#e03a2c", "V.", 0.014f);
        }
        else
            Array.ForEach(layout.People, Enter);
        // Comes after the branches, so every motif gets its camera whichever of them ran.
        var camera = new SceneObject("Camera") { Tag = Camera.MainTag, Position = From }.Add<Camera>();
        camera.FieldOfView = FieldOfView;
        // Must follow the setting of the position, since the direction is taken from there to the
        // target.
        camera.SceneObject.LookAt(At);
    }

    /// <summary>
    /// An animal at 0.78 of its size. EnterAnimal is given no pose, so one has to be played on what
    /// it returns.
    /// </summary>
    static void Hatched(Vector3 position, float yaw) =>
        Person.EnterAnimal(new SceneObject("Newt") { Position = position, Rotation = Rotations.Yaw(yaw), LocalScale = new(0.78f) }, "Newt").Play("Idle");

    /// <summary>On the way uphill, with all that one has. No two take the same step.</summary>
    static void Climb(int place, Vector3 position)
    {
        var made = new SceneObject("Walker") { Position = position, Rotation = Rotations.Yaw(203) };
        // Enter returns the animator, which the two steps below need.
        var animator = new Person(Bodies[place % 4], (place % 5) + 1, HairColors.Brown, "Movement", Heads[place % 5], "Worn/Rucksack").Enter(made);
        // Set before time is advanced, so that the advance already runs at walking speed.
        animator.SetFloat("Speed", 2.6f);
        // Each walker is 0.29 further into the movement than the one before: place 0 starts at 0,
        // place 3 at 0.87, place 8 at 2.32. Without it all would step in time.
        animator.Advance(0.29f * place);
    }

    /// <summary>
    /// Drops a ray from height 50 down to -50 and takes the first hit on the "Terrain" layer, so
    /// buildings and people in between do not count. Where nothing is hit the height is 0. The ray
    /// meets only what is in the scene already, so the level has to be built before this is called.
    /// </summary>
    static Vector3 OnGround(float x, float z) =>
        Physics.Ray(new Ray(new Vector3(x, 50, z), -Vector3.UnitY), out var ground, 100, Layers.Mask("Terrain")) ? ground.Point : new(x, 0, z);

    static void Lantern(Vector3 position)
    {
        Put("Furniture/Lantern", position, default);
        // The model is given a light of its own, a little above it and towards lower z. In the
        // three motifs with a lantern, "Chair", "Ferry" and "Post", that is the side on which the
        // camera stands.
        var glow = new SceneObject("Glow") { Position = position + new Vector3(-0.2f, 0.4f, -0.6f) }.Add<Light>();
        (glow.Kind, glow.Color, glow.Range, glow.Intensity) = (LightKind.Point, Color.Hex("#ffb257"), 9, 3);
    }

    /// <summary>
    /// The model's path is given without "Models/". The size is one factor for all three axes. A
    /// template that loads as null fails right here, not later in the picture.
    /// </summary>
    static void Put(string model, Vector3 position, Vector3 euler, float size = 1) =>
        App.Current.Assets.Load<Template>("Models/" + model)!.Instantiate(position, Rotations.Euler(euler.X, euler.Y, euler.Z)).LocalScale = new(size);

    /// <summary>Paint on a door, which nobody needs to read.</summary>
    static void Sign(Vector3 position, float yaw, string color, string text, float size = 0.0078f)
    {
        // The scale turns the canvas units below into lengths of the world: 160 by 190 at 0.0078
        // is about 1.25 by 1.48.
        var owner = new SceneObject("Sign") { Position = position, Rotation = Rotations.Yaw(yaw), LocalScale = new(size) };
        owner.Add<Canvas>().Mode = CanvasMode.World;
        // GetOrAdd takes a node that is already on the object, and adds one only if there is none.
        owner.GetOrAdd<RectNode>().Size = new(160, 190);
        var label = owner.Add<Label>();
        (label.Text, label.FontSize, label.Bold, label.Color, label.Align) = (text, 15, true, Color.Hex(color), Anchor.Center);
    }

    /// <summary>
    /// Places a standing figure, or one in another pose if given, always with brown hair. The size
    /// scales the whole body, which is how children are made: the nine in "Children" shrink from
    /// 0.84 to 0.44.
    /// </summary>
    static void Walk(string body, int skin, Vector3 position, float yaw, float size, string hair = "Hair/UniqueShort", string pose = "Idle")
    {
        var made = new SceneObject(body) { Position = position, Rotation = Rotations.Yaw(yaw), LocalScale = new(size) };
        new Person(body, skin, HairColors.Brown, pose, hair).Enter(made);
    }

    void Enter(LayoutPerson spot)
    {
        // Names without an entry in the table go to CampCast wherever they are, and at "Camp" all
        // names do. A "Scout" thus takes the layout's pose in the camp, but kneels and aims in the
        // street.
        if (!Street.ContainsKey(spot.Name) || Place == "Camp")
        {
            CampCast.Place(spot);
            return;
        }
        // Position and turn come from the layout, but its pose is passed over: fighters keep the
        // one in their table entry, and "InBattle" is set on the animator that Enter returns.
        var made = new SceneObject(spot.Name) { Position = new(spot.Position[0], spot.Position[1], spot.Position[2]), Rotation = Rotations.Yaw(spot.Yaw) };
        Street[spot.Name].Enter(made).SetFloat("InBattle", 1);
    }
}
