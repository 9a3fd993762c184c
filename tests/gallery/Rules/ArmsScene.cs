/*
 * Shows eleven ways to be armed, one column for each entry of Arms, in three rows: the nearest
 * stands, the middle one walks and the far one runs. Build enters everyone through Cast, once
 * OpenWorld has made the game and the ground to walk on. The standing row alone is kept in people,
 * in the order of Arms, and Check relies on that when it compares by index.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Every kind of weapon in hand: at rest, on the way somewhere, and running.</summary>
public sealed class ArmsScene : GalleryScene
{
    /// <summary>
    /// An empty name means bare hands, for which Check expects nothing under the weapon link.
    /// </summary>
    static readonly (string Weapon, bool Shield)[] Arms =
    [
        ("", false), ("Knuckles", false), ("Revolver", false), ("Revolver", true), ("HuntingRifle", false), ("Carbine", true),
        ("Rattler", false), ("Machete", false), ("Machete", true), ("Wrench_Heavy", false), ("ThrowingKnife", false),
    ];

    readonly List<CharacterComponent> people = [];

    public override int PictureFrames => 75;

    public override void Build()
    {
        _ = new Yard(new Vector3(11, 13, -10), new Vector3(11, 1.2f, 8), 42);
        Cast.OpenWorld();
        for (var i = 0; i < Arms.Length; i++)
        {
            // Runs from 1 to 21, so the middle column stands at 11, where the camera looks.
            var x = (i * 2) + 1;
            people.Add(Enter(i, new Vector3(x, 0, 3)));
            Go(Enter(i, new Vector3(x, 0, 11)), 3);
            Go(Enter(i, new Vector3(x, 0, 23)), 5);
        }
    }

    public override void Check()
    {
        App.Current.RunFrames(60);
        for (var i = 0; i < Arms.Length; i++)
        {
            var held = people[i].SceneObject.FindDeep("WeaponLink")!.Children;
            Assert.Equal(Arms[i].Weapon.Length > 0 ? 1 : 0, held.Count);
            // What is held must bring no colliders into the hand.
            Assert.Empty(people[i].SceneObject.FindDeep("WeaponLink")!.GetAllInChildren<Collider>());
            Assert.Equal(Arms[i].Shield, people[i].SceneObject.GetAllInChildren<MeshRenderer>().Exists(x => x.SceneObject.Root != x.SceneObject && x.SceneObject.Name.Contains("Shield")));
        }
    }

    static CharacterComponent Enter(int i, Vector3 at) =>
        Cast.Enter(i % 2 == 0 ? "Man" : "Woman", "Stray", at, 180, Arms[i].Weapon, Arms[i].Shield);

    /// <summary>Short ways are walked, longer ones run.</summary>
    static void Go(CharacterComponent who, int cells) => who.StartRoutine(Leave(who, cells));

    static IEnumerator<Wait> Leave(CharacterComponent who, int cells)
    {
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        // A cell is 2 units and the way leads towards the camera. Three cells from z = 11 end at
        // 5, at a walk since 3 is not above 3; five from z = 23 end at 13, at a run.
        who.MoveTo(who.Position - new Vector3(0, 0, cells * 2), 0, cells > 3);
    }
}
