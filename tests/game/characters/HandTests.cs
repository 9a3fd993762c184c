/*
 * Checks what a character holds and wears: the stance and shield that go with a weapon, shot
 * modes, reloading, clearing jams, switching, dropping, and the look of items. The tests put items
 * straight into the player's slots, then call the method that brings the body or the shot mode
 * into line, such as InvalidateWeapon or InvalidateShotMode; setting a slot is not relied on to do
 * that. Actions that need an animation are followed by world.Run, or are checked while
 * InWaitAnimation still holds.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using static Zelk.CharacterComponent;

namespace Zelk.Tests;

public sealed class HandTests : IDisposable
{
    readonly StockWorld world = new();
    readonly CharacterComponent player;

    public HandTests() => player = world.Player;

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData("", false, "Ready", "", 0)]
    [InlineData("Revolver", false, "Pistol_Ready", "", 1)]
    [InlineData("Revolver", true, "PistolShield_Ready", "ShieldLink", 1)]
    [InlineData("Carbine", true, "Rifle_Ready", "ShieldBackLink", 2)]
    [InlineData("Rattler", false, "MachineGun_Ready", "", 2)]
    [InlineData("Machete", true, "MeleeShield_Ready", "ShieldLink", 3)]
    public void Body_and_shield_follow_the_weapon(string weapon, bool shield, string stance, string shieldAt, int type)
    {
        if (weapon.Length > 0)
            player.Character.MainItem[0] = StockWorld.Make<Weapon>(weapon);
        if (shield)
            player.Character.Rucksack = StockWorld.Make<Uniform>("DoorShield");
        // Called after both the hand and the rucksack are filled, since the stance depends on the
        // two together.
        player.InvalidateWeapon(false, null);
        var animator = player.Animation!;
        // No override means that the animator plays its own Ready clip, as with empty hands.
        var clip = animator.Overrides!["Ready"];
        Assert.Equal((stance, type), (clip == null ? "Ready" : clip.Name, animator.GetInt("WeaponType")));
        Assert.Equal(weapon.Length > 0 ? 1 : 0, player.Skeleton!.WeaponLink!.Children.Count);
        // Names of the links that hold something are joined, so a shield hung in both places would
        // fail too. With the Carbine it goes to the back and the stance stays Rifle_Ready; with
        // the Revolver or the Machete it is on the arm and the stance changes.
        Assert.Equal(shieldAt, string.Concat(new[] { player.Skeleton.ShieldLink!, player.Skeleton.ShieldBackLink! }.Where(x => x.Children.Count > 0).Select(x => x.Name)));
    }

    [Fact]
    public void Companions_far_off_are_brought_what_the_hand_holds()
    {
        var mate = world.Enter("Man", "Stray", new Vector3(17, 0, 5));
        mate.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        // A wound of 12, of which the bandage must leave 6.
        mate.Character.HP -= 12;
        player.Character.MainItem[0] = StockWorld.Make<Consumable>("Bandage");
        // The mate stands too far off to be reached at once, so the player needs the time run
        // below to get there and use the bandage.
        Game.World.Player!.ProcessTarget(mate, true);
        world.Run(7);
        Assert.Equal((null, 6), (player.Character.MainItem[0], mate.Character.ReceivedDamage.Value));
    }

    [Fact]
    public void Clips_of_scripts_outlast_a_change_of_weapons()
    {
        var dance = StockWorld.Load<AnimationClip>("Animations/Human/Idle_Warm");
        player.SetOverrideAnimations([new AnimationOverrideList.AnimationOverride { name = "Idle", animation = dance }]);
        player.Character.MainItem[0] = StockWorld.Make<Weapon>("Carbine");
        player.InvalidateWeapon(false, null);
        // InvalidateWeapon puts in the clips of the Carbine, but the one set by a script has to
        // win.
        Assert.Equal(dance, player.Animation!.Overrides!["Idle"]);
        // The script's clip belongs to this player's animator; it must not have been written into
        // the asset for unarmed people.
        Assert.Null(StockWorld.Load<AnimationOverrides>("Animations/Human/Unarmed")["Idle"]);
    }

    [Theory]
    [InlineData("Carbine", 30, false, "Aimed Burst Single")]
    [InlineData("Carbine", 12, false, "Aimed Burst Reload Single")]
    [InlineData("Carbine", 0, false, "Reload Reload")]
    [InlineData("Carbine", 12, true, "Jam Jam")]
    [InlineData("Machete", 0, false, "Aimed Single")]
    [InlineData("Rattler", 60, false, "Burst Burst")]
    public void Ways_of_using_a_weapon_follow_each_other(string name, int loaded, bool jam, string expected)
    {
        var weapon = StockWorld.Make<Weapon>(name);
        (player.Character.MainItem[0], weapon.Ammo.Count, weapon.jam) = (weapon, loaded, jam);
        // Sets the mode from which the steps below are counted.
        player.InvalidateShotMode(false);
        foreach (var mode in expected.Split(' '))
        {
            // With 30 rounds the Carbine has no Reload among its modes; with 12 it comes between
            // Burst and Single. With none, or with a jam, one mode is left, and asking for the
            // next gives the same again.
            player.NextShotMode();
            Assert.Equal(mode, player.Character.shotMode.ToString());
        }
    }

    [Fact]
    public void Loading_other_cartridges_gives_the_old_ones_back()
    {
        var character = player.Character;
        var weapon = StockWorld.Make<Weapon>("Revolver");
        // The new cartridges take over the type of the old ones, so they fit the Revolver.
        var hot = new AmmoProto { Name = "Hot", Type = weapon.Ammo.Prototype!.Type };
        (character.MainItem[0], weapon.Ammo.Count, weapon.jam, character.AP) = (weapon, 2, true, 1);
        character.Inventory.Add(new Ammo { Prototype = hot, Count = 10 }, false);
        // One action point is too few for this call, while the next one, with true, goes ahead and
        // uses it up.
        Assert.Equal(ReloadResult.OutOfActionPoints, player.ReloadWeapon(false));
        Assert.Equal(ReloadResult.Done, player.ReloadWeapon(true));
        // Reloading also clears the jam.
        Assert.Equal((hot, 6, false, 0), (weapon.Ammo.Prototype, weapon.Ammo.Count, weapon.jam, character.AP));
        // Of the 10 hot cartridges 6 went into the weapon, leaving 4; the 2 old ones came back as
        // a stack of their own.
        Assert.Equal([4, 2], character.Inventory.GetItems().Select(x => x.Count));
        Assert.Equal(ReloadResult.Already, player.ReloadWeapon(true));
    }

    [Fact]
    public void Clearing_a_jam_takes_two_action_points()
    {
        var weapon = StockWorld.Make<Weapon>("Revolver");
        (player.Character.MainItem[0], weapon.jam, player.Character.AP) = (weapon, true, 1);
        Assert.Equal(FixJamResult.OutOfActionPoints, player.FixJamWeapon());
        player.Character.AP = 5;
        Assert.Equal(FixJamResult.Done, player.FixJamWeapon());
        // From 5 points 3 are left, and the weapon is free at once, although the animation is
        // still running.
        Assert.Equal((false, 3, true), (weapon.jam, player.Character.AP, player.InWaitAnimation));
    }

    [Fact]
    public void The_other_weapon_comes_out_when_the_hand_has_reached_for_it()
    {
        (player.Character.MainItem[0], player.Character.MainItem[1]) = (StockWorld.Make<Weapon>("Carbine"), StockWorld.Make<Weapon>("Machete"));
        player.InvalidateWeapon(false, null);
        player.SwitchWeapon();
        // The index changes during the animation and not in the call, so whoever reads it right
        // after SwitchWeapon still gets the old weapon.
        Assert.Equal((0, true), (player.Character.MainItemIndex, player.InWaitAnimation));
        world.Run(2);
        Assert.Equal((1, false, "Machete"), (player.Character.MainItemIndex, player.InWaitAnimation, player.Skeleton!.WeaponLink!.Children[0].Name));
    }

    [Fact]
    public void A_dropped_weapon_lies_flat_on_the_ground()
    {
        var weapon = StockWorld.Make<Weapon>("HuntingRifle");
        player.Character.Inventory.Add(weapon, false);
        player.DropItem(weapon);
        var dropped = weapon.EntityComponent!.SceneObject;
        var size = dropped.Get<Collider>()!.Bounds;
        // The lowest point of the collider touches the ground at 0, and a height of at most 0.3
        // means that the rifle lies on its side.
        Assert.Equal(0, size.Min.Y, 0.01f);
        Assert.InRange(size.Size.Y, 0, 0.3f);
        Assert.True(player.Character.Inventory.IsEmpty && weapon.HasKey(GameConstants.KEY_LOOTED));
        // The item lands right under the player; height is left out of the comparison.
        Assert.Equal(new Vector2(player.Position.X, player.Position.Z), new Vector2(dropped.Position.X, dropped.Position.Z));
    }

    [Theory]
    [InlineData(SkinItem.Skin.NoSkin, "Skin")]
    [InlineData(SkinItem.Skin.Skin_2, "Skin 2")]
    [InlineData(SkinItem.Skin.Unique1, "Skin -1")]
    [InlineData((SkinItem.Skin)4, "Skin 3")]
    [InlineData((SkinItem.Skin)40, "Skin")]
    public void Items_come_in_several_looks(SkinItem.Skin skin, string expected)
    {
        var model = new SceneObject("Hat");
        model.Add<MeshRenderer>().Material = StockWorld.Load<Material>("Models/Skins/Skin");
        // The look is a material named after the present one with a suffix. The suffix need not be
        // the number of the enum value, as 4 gives "Skin 3", and a value without a material, such
        // as 40, keeps the plain one.
        player.InvalidateSkinItem(model, new Uniform { skin = skin });
        Assert.Equal(expected, model.Get<MeshRenderer>()!.Material!.Name);
    }

    [Fact]
    public void Of_clothes_for_both_only_the_fitting_ones_are_left()
    {
        var model = new SceneObject("Coat");
        // One inactive child for each gender, so the method has to switch on the one it keeps.
        foreach (var gender in Enum.GetValues<CreatureProto.GenderType>())
            (new SceneObject(gender.ToString(), model) { Active = false }).Add<GenderLink>().gender = gender;
        player.ShowObjectByGender(model);
        // The children that don't fit are taken out of the model, not just hidden.
        Assert.Equal(("Female", true), (Assert.Single(model.Children).Name, model.Children[0].Active));
    }
}
