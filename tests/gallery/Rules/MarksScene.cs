/*
 * Shows the outlines of chosen people and chests and checks their colours. Build starts the
 * routine Mark, which enters the player, three others and three chests, waits a frame, selects
 * them and turns on the highlight for loot. Check runs long enough for that to be done, compares
 * the colours and then takes the marks away again. The two share the list of people and the two
 * chests kept in fields.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Whom the player chose has a thin line around it in a colour that says what to expect; loot glows while it is looked for.</summary>
public sealed class MarksScene : GalleryScene
{
    /// <summary>
    /// The settler, the stray and the wolf, in this order. The player is entered too but not kept
    /// here.
    /// </summary>
    readonly List<CharacterComponent> people = [];
    ChestComponent full = null!;
    ChestComponent emptied = null!;

    public override int PictureFrames => 60;

    public override void Build()
    {
        Localization.Setup("en", true);
        _ = new Yard(new Vector3(0, 10, -12), new Vector3(0, 1.4f, 0.4f), 36);
        App.Current.Assets.Load<Template>("Game")!.Instantiate();
        Game.World.StartRoutine(Mark());
    }

    public override void Check()
    {
        App.Current.RunFrames(60);
        // Green is expected for the settler and red for the stray.
        Assert.Equal(new Color(0, 1, 0), LineAround(people[0]));
        Assert.Equal(new Color(1, 0, 0), LineAround(people[1]));
        Assert.NotEqual(LineAround(full), LineAround(emptied));
        var selection = Game.World.Player!.Selection;
        // Counted while the chest is still marked. Once the highlight is off and the selection
        // cleared, three materials fewer must be left: 5 would become 2.
        var plain = full.SceneObject.GetInChildren<MeshRenderer>()!.Materials.Length;
        selection.SetHighlightLoot(false);
        App.Current.RunFrames(1);
        selection.ClearSelection();
        Assert.Equal(plain - 3, full.SceneObject.GetInChildren<MeshRenderer>()!.Materials.Length);
    }

    /// <summary>
    /// Reads the colour from the first renderer found under the entity, so it speaks for that one
    /// alone.
    /// </summary>
    static Color LineAround(EntityComponent entity) => entity.SceneObject.GetInChildren<Renderer>()!.Values.Color("_OutlineColor");

    static CharacterComponent Enter(string body, string who, string more, float x, float z)
    {
        var character = App.Current.Assets.Load<Template>("Entities/Creature/" + body)!.Instantiate(new Vector3(x, 0, z), Rotations.Yaw(180)).Get<CharacterComponent>()!;
        // Otherwise they would fight each other.
        character.LoadEntity($$"""{"class":"Character","proto":"{{body}}","character":"{{who}}",{{more}},"keywords":{"__AI_BEHAVIOR":"1"} }""");
        return character;
    }

    static ChestComponent Put(string record, float x, float z)
    {
        // The template follows from the text of the record. The word Locker anywhere in it gives a
        // locker, and anything else a crate.
        var kind = record.Contains("Locker") ? "Locker" : "Crate";
        var chest = App.Current.Assets.Load<Template>("Entities/Chest/" + kind)!.Instantiate(new Vector3(x, 0, z), Rotations.Yaw(180)).Get<ChestComponent>()!;
        chest.LoadEntity(record);
        return chest;
    }

    IEnumerator<Wait> Mark()
    {
        // The factions know each other from the first frame on.
        yield return Wait.NextFrame;
        Enter("Woman", "Player", "\"caps\":\"Player\",\"fraction\":\"player\"", -6, 1);
        people.Add(Enter("Man", "Settler", "\"fraction\":\"settlers\"", -3, 1));
        people.Add(Enter("Man", "Stray", "\"fraction\":\"strays\"", 0, 1));
        people.Add(Enter("Wolf", "Wolf", "\"fraction\":\"beasts\"", 3, 1));
        full = Put("""{"class":"Chest","proto":"Crate","lockLevel":0,"inventory":[{"class":"Item","proto":"Tokens","count":40}]}""", -3, -3);
        // Differs from the full crate in having nothing inside and being marked as touched; Check
        // expects another colour for it.
        emptied = Put("""{"class":"Chest","proto":"Crate","lockLevel":0,"inventory":[],"touch":true}""", 0, -3);
        Put("""{"class":"Chest","proto":"Locker","lockLevel":0,"inventory":[]}""", 3, -3);
        yield return Wait.NextFrame;
        var selection = Game.World.Player!.Selection;
        foreach (var person in people)
            selection.Select(person);
        selection.SelectEntity(full);
        selection.SelectEntity(emptied);
        selection.SetHighlightLoot(true);
    }
}
