/*
 * Puts people into the camp from a fixed table of bodies, looks and poses. Place serves the spots
 * of the layout and Hero the player's figure, and both leave the building to Enter. That hangs
 * hair, clothes and weapon on the body's links, then colours it all, then adds the animator.
 * Whatever is to be coloured has to hang on the body before Tint goes over the renderers.
 */
using Zelk.Engine;

namespace Zelk.Desktop;

/// <summary>Someone in the camp: a body, what grows and hangs on it, and how it passes the time.</summary>
sealed record Person(string Body, int Skin, string HairColor, string Hair = "", string Beard = "", string Cap = "", string Mask = "", string Back = "", string Held = "", string Pose = "Idle")
{
    /// <summary>Who stands where, by the names in the camp's layout.</summary>
    static readonly Dictionary<string, Person> Cast = new()
    {
        ["Cook"] = new("Cook", 1, "#86694d", Beard: "BeardAndMustache", Cap: "Bandana", Pose: "Idle_Hips"),
        ["Youth"] = new("Youth", 4, "#110b0b", "Facon", Pose: "Sit"),
        ["Scout"] = new("Scout", 2, "#392613", "UniqueShort", Cap: "Cap", Back: "Rucksack", Held: "HuntingRifle", Pose: "Rifle_Ready"),
        ["Trainer"] = new("Settler_Man", 3, "#585858", "UniqueShort", "ShortBeardAndMustache", Pose: "Idle_Fold"),
        ["Guard"] = new("Warden", 4, "#110b0b", Cap: "Helmet", Held: "Carbine", Pose: "Rifle_Idle"),
        ["Mask"] = new("Listener", 2, "#392613", Mask: "GasMask", Pose: "Idle_Think"),
        ["Wanderer"] = new("Ferryman", 2, "#d06b4b", "Girl_PonyTail", Cap: "Hat", Pose: "Idle_Hip"),
        ["Mechanic"] = new("Mechanic", 3, "#110b0b", "Girl_Bouffant", Pose: "Use"),
        ["Hero"] = new("Trader", 2, "#392613", "Tail", "ShortBeard", Back: "Rucksack"),
    };

    public static void Place(LayoutPerson spot)
    {
        var made = new SceneObject(spot.Name)
        {
            Position = new(spot.Position[0], spot.Position[1], spot.Position[2]),
            Rotation = Rotations.Yaw(spot.Yaw),
        };
        // A name that the table lacks still leaves an object at its spot, but without a body.
        if (Cast.TryGetValue(spot.Name, out var person))
            person.Enter(made).Play(person.Pose);
    }

    /// <summary>
    /// Starts no pose, as Walker drives the returned animator by its speed. The entry "Hero" has to
    /// stay in the table, or the lookup throws.
    /// </summary>
    public static Animator Hero(SceneObject owner) => Cast["Hero"].Enter(owner);

    Animator Enter(SceneObject owner)
    {
        var assets = App.Current.Assets;
        var body = assets.Load<Template>("Models/People/" + Body)!.Instantiate(owner);
        Hang(body, "HairLink", "Hair/" + Hair);
        Hang(body, "BeardLink", "Hair/" + Beard);
        Hang(body, "CapLink", "Worn/" + Cap);
        Hang(body, "MaskLink", "Worn/" + Mask);
        Hang(body, "RucksackLink", "Worn/" + Back);
        Hang(body, "WeaponLink", "Weapons/" + Held);
        // Searches from the owner down, so it also finds the hair and beard that were just hung
        // on.
        foreach (var renderer in owner.GetAllInChildren<MeshRenderer>())
            Tint(renderer, assets.Load<Material>($"Models/Skins/Skin {Skin}"));
        var animator = owner.Add<Animator>();
        // The controller is set before the animator is returned, because Place plays a pose on it
        // straight away.
        animator.Controller = assets.Load<AnimationController>("Animations/Human/Human");
        return animator;
    }

    void Tint(MeshRenderer renderer, Material? skin)
    {
        var materials = renderer.Materials;
        for (var i = 0; i < materials.Length; i++)
        {
            var material = materials[i];
            if (material == null)
                continue;
            // Hair gets its colour as a value on the renderer, so people with different colours
            // can share one material. Skin is exchanged as a whole material, and the body keeps
            // its own if the wanted one didn't load.
            if (material.Name == "Hair")
                renderer.Values.Set("_Color", Color.Hex(HairColor));
            else if (material.Name == "Skin" && skin != null)
                materials[i] = skin;
        }
        // Assigned back, so the new skin arrives whether Materials gave out its own array or a
        // copy.
        renderer.Materials = materials;
    }

    static void Hang(SceneObject body, string link, string model)
    {
        // A path that ends at its folder, such as "Hair/", names no model, so nothing is hung. For
        // any other the template has to exist, and the body needs the link.
        if (!model.EndsWith('/'))
            App.Current.Assets.Load<Template>("Models/" + model)!.Instantiate(body.FindDeep(link)!);
    }
}
