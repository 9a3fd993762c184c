/*
 * Has twelve attackers strike at once, each with another weapon and at a victim of its own. Build
 * opens a 16 by 16 grid, places and arms the pairs and starts Begin, which gives the orders after
 * half a second. Check lets 360 frames pass and then looks at what the attackers remember of their
 * last attack.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>One attack with each weapon there is, from the order to the blow.</summary>
public sealed class StrikesScene : GalleryScene
{
    /// <summary>
    /// The place in this list decides where a pair stands and how far apart the two are, so the
    /// numbers in Build must follow a change here.
    /// </summary>
    static readonly string[] Weapons =
    [
        "Fists", "Knuckles", "Machete", "Wrench_Heavy", "Stone", "ThrowingKnife",
        "Revolver", "HuntingRifle", "Shotgun", "Carbine", "Rattler", "Boots_Kick",
    ];

    readonly List<(CharacterComponent Attacker, CharacterComponent Victim)> pairs = [];

    public override int PictureFrames => 62;

    public override void Build()
    {
        Rand.Seed(2);
        Localization.Setup("en", true);
        _ = new Yard(new Vector3(11, 24, -6), new Vector3(11, 0, 11));
        App.Current.Assets.Load<Template>("Game")!.Instantiate();
        var grid = new SceneObject("Level").Add<Pathfinder>();
        (grid.Width, grid.Height) = (16, 16);
        grid.CreateMap(true);
        foreach (var cell in grid.Map)
            cell.walkable = true;
        for (var i = 0; i < Weapons.Length; i++)
        {
            // Six pairs to a row, two columns apart. Number 8 comes to column 4 of the second row,
            // which begins at 7.
            var (x, y) = (i % 6 * 2, i < 6 ? 2 : 7);
            var attacker = Enter(i == 0 ? ",\"character\":\"Player\",\"caps\":\"Player\"" : ",\"character\":\"Warden\"", x, y, 0);
            // The first four and the kick, number 11, have their victim in the next cell; the
            // others, thrown weapons included, have it three cells away.
            var victim = Enter(",\"character\":\"Stray\"", x, y + (i is < 4 or 11 ? 1 : 3), 180);
            Arm(attacker, Weapons[i]);
            pairs.Add((attacker, victim));
        }
        Game.World.StartRoutine(Begin());
    }

    public override void Check()
    {
        App.Current.RunFrames(60 * 6);
        // Each must have attacked its own victim and be done with it: no target left and none
        // still held in a waiting animation.
        Assert.All(pairs, x => Assert.Equal((x.Victim, null, false), (x.Attacker._lastAttackResult.target, x.Attacker.mTarget, x.Attacker.TargetHasWaitAnimation)));
        // A single hit is enough, since misses are part of the rules.
        Assert.Contains(pairs, x => x.Attacker._lastAttackResult.hit);
    }

    static CharacterComponent Enter(string more, int x, int y, float yaw)
    {
        var at = Pathfinder.GetPostionByCell(x, y);
        var character = App.Current.Assets.Load<Template>("Entities/Creature/Man")!.Instantiate(new Vector3(at.X, 0, at.Y), Rotations.Yaw(yaw)).Get<CharacterComponent>()!;
        character.LoadEntity($$"""{"class":"Character","proto":"Man"{{more}}}""");
        return character;
    }

    static void Arm(CharacterComponent who, string weapon)
    {
        // A kick needs no new item but a switch to the second slot. Fists leave the character as
        // it was loaded, and the rest are created from their prototype and put into the first
        // slot.
        if (weapon == "Boots_Kick")
            who.Character.MainItemIndex = 1;
        else if (weapon != "Fists")
            who.Character.MainItem[0] = (Item)ResourceManager.Load<WeaponProto>(WeaponProto.WeaponFolder + weapon, ResourceManager.EXT_ASSET)!.CreateEntity()!;
    }

    IEnumerator<Wait> Begin()
    {
        yield return Wait.Seconds(0.5f);
        foreach (var (attacker, victim) in pairs)
            attacker.Attack(victim, CharacterComponent.Aim.Torso);
    }
}
