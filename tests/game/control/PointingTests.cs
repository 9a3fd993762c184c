/*
 * Drives the pointer input with taps at places in the world and checks what the player does about
 * them. Press projects a place through the main camera and sends it to the HUD's GameInput, and
 * Release ends the gesture; Tap is both without a frame between. The constructor therefore needs a
 * ground to hit, a camera and ring entries. Meet adds a stranger on cell (13, 13), and Fight makes
 * that stranger an enemy and starts a battle.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using static Zelk.ContextMenuHUD;

namespace Zelk.Tests;

/// <summary>Taps on the world, without and with a battle.</summary>
public sealed class PointingTests : IDisposable
{
    readonly TestWorld world = new();
    readonly PlayerHUD hud;

    public PointingTests()
    {
        TestWorld.Level(40, walkable: true);
        world.Player.Position = new Vector3(21, 0, 21);
        world.Player.Cell();
        // The top of this box lies at height 0 and reaches from -10 to 90, beyond the level's
        // cells, so that a tap outside them still hits ground.
        var ground = new SceneObject("Ground") { Layer = Layers.Find("Terrain"), Position = new Vector3(40, -1, 40) }.Add<BoxCollider>();
        ground.Size = new Vector3(100, 2, 100);
        var eye = new SceneObject("Camera") { Tag = Camera.MainTag, Position = new Vector3(23, 20, 15) };
        eye.Add<Camera>();
        eye.LookAt(new Vector3(23, 0, 23));
        hud = Game.World.HUD;
        foreach (var type in new[] { MenuType.Use, MenuType.Dialog, MenuType.Info, MenuType.Aim_Head, MenuType.Aim_Legs })
            TestWorld.RingEntry(type, Vector2.UnitY);
        // Made when first asked for, and then it hears of the level.
        _ = hud.GameInput;
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The second tap has to fall on the same place as the first. One elsewhere just moves the mark
    /// and starts no path. Setting off hides the mark again.
    /// </summary>
    [Fact]
    public void At_peace_a_tap_shows_a_place_and_a_second_one_goes_there()
    {
        Tap(new Vector3(25, 0, 23));
        Assert.Equal((true, false, 0), (hud.highlightedMovePoint.SceneObject.Active, hud.cellMarker.SceneObject.Active && hud.cellMarker.GetHighlightedNode is not null, world.Player._path.Count));
        Tap(new Vector3(27, 0, 23));
        Assert.Empty(world.Player._path);
        Tap(new Vector3(27, 0, 23));
        Assert.Equal((27f, 23f), (world.Player._path[^1].xCoord, world.Player._path[^1].zCoord));
        Assert.False(hud.highlightedMovePoint.SceneObject.Active);
        Assert.Empty(hud.Log.Lines);
    }

    /// <summary>
    /// The tap at z -3 misses the cells and is brought back to row 0, whose middle lies at z 1.
    /// </summary>
    [Fact]
    public void A_tap_behind_the_last_cells_leads_to_the_edge()
    {
        world.Player.Position = new Vector3(21, 0, 5);
        world.Player.Cell();
        Tap(new Vector3(21, 0, -3));
        Tap(new Vector3(21, 0, -3));
        Assert.Equal((21f, 1f), (world.Player._path[^1].xCoord, world.Player._path[^1].zCoord));
    }

    /// <summary>
    /// Column 12 is made a wall between the player on column 10 and the goal on column 13. The
    /// refusal goes to the log and also floats as text over the tapped place, at x 27, not over the
    /// player.
    /// </summary>
    [Fact]
    public void Who_cannot_get_somewhere_says_so()
    {
        foreach (var cell in Pathfinder.Instance!.Map)
            cell.walkable = cell.x != 12;
        Tap(new Vector3(27, 0, 23));
        Tap(new Vector3(27, 0, 23));
        Assert.Equal((0, "notification.you.cantget"), (world.Player._path.Count, hud.Log.Lines[^1]));
        var words = Assert.Single(App.Current.Scene.FindAll<WhoopText>(), x => x.GetTracking != null);
        Assert.Equal(("notification.you.cantget", 27f), (words.Text, words.GetTracking!.Position.X));
    }

    /// <summary>
    /// With 3 points, cell (14, 10) is four steps away and stays unmarked even after two taps.
    /// Cells (12, 10) and (11, 11) are two steps away: a first tap moves the marker, and a second
    /// on the same cell starts the walk.
    /// </summary>
    [Fact]
    public void In_battle_only_cells_that_can_be_paid_for_are_marked_and_walked_to()
    {
        Fight();
        world.Player.Character.AP = 3;
        Tap(new Vector3(29, 0, 21));
        Tap(new Vector3(29, 0, 21));
        Assert.Equal((null, 0), (hud.cellMarker.GetHighlightedNode, world.Player._path.Count));
        Tap(new Vector3(25, 0, 21));
        Assert.Equal(12, hud.cellMarker.GetHighlightedNode!.x);
        Tap(new Vector3(23, 0, 23));
        Assert.Equal((11, 0), (hud.cellMarker.GetHighlightedNode!.x, world.Player._path.Count));
        Tap(new Vector3(23, 0, 23));
        Assert.Equal((11, 11), (world.Player._path[^1].x, world.Player._path[^1].y));
    }

    /// <summary>
    /// An interruption between press and release cancels the use. Otherwise one tap is enough,
    /// unlike for the ground, and the player sets off to the chest.
    /// </summary>
    [Fact]
    public void A_quick_tap_on_a_thing_uses_it_and_a_gesture_lets_it_be()
    {
        var chest = new SceneObject("Chest") { Position = new Vector3(23, 0, 25) }.Add<ChestComponent>();
        chest.SceneObject.Add<BoxCollider>().Size = new Vector3(1, 2, 1);
        chest.SetEntity(new Chest { Prototype = ResourceManager.Load<ChestProto>("Entities/Chest/Fallback", ResourceManager.EXT_ASSET) });
        Press(chest.Position);
        hud.GameInput.InteruptActivity();
        Release();
        Assert.Equal((false, 0), (hud.ContextMenu.IsActive, world.Player._path.Count));
        Tap(chest.Position);
        Assert.NotEmpty(world.Player._path);
    }

    /// <summary>
    /// Tapping somebody sets a path and an action to perform on arrival. Walking to a place on the
    /// ground replaces that action, and steering by Move drops it as well.
    /// </summary>
    [Fact]
    public void A_quick_tap_on_somebody_brings_the_player_there()
    {
        var other = Meet();
        other.Character.creatureProto = new CreatureProto();
        Tap(other.Position);
        Assert.Equal((true, false), (world.Player.HasPath, other.HasPath));
        Tap(new Vector3(23, 0, 19));
        Tap(new Vector3(23, 0, 19));
        Assert.Equal((true, false), (world.Player.HasPath, world.Player.HasAction));
        Tap(other.Position);
        Assert.True(world.Player.HasAction);
        hud.GameInput.Move(Vector2.UnitX);
        Assert.False(world.Player.HasAction);
    }

    /// <summary>
    /// The body's box reaches 0.5 from its middle, so a tap 0.8 aside misses it but still falls on
    /// its cell, which reaches 1. Both cases have to mark the cell and select the enemy without a
    /// path. The enemy's death takes it out of the selection.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.8f)]
    public void An_enemy_is_marked_by_the_first_tap_anywhere_on_its_cell_and_nobody_walks_into_it(float aside)
    {
        var stray = Fight();
        world.Player.Character.AP = 8;
        Tap(stray.Position + new Vector3(aside, 0, aside));
        Assert.Equal((stray._cell.X, 0), (hud.cellMarker.GetHighlightedNode!.x, world.Player._path.Count));
        Assert.True(Game.World.Player!.Selection.HasSelection(stray));
        Game.World.gameEvents.OnCharacterKill(stray, null);
        Assert.Equal(0, Game.World.Player!.Selection.SelectedCount);
    }

    /// <summary>
    /// The first tap is spent on ending the wait for a mate's target and leaves nothing behind that
    /// would swallow the next one.
    /// </summary>
    [Fact]
    public void A_tap_counts_again_after_one_that_the_interface_took()
    {
        Fight();
        world.Player.Character.AP = 8;
        hud.SetWaitState(new TeamMateBestTarget(world.Player));
        Tap(new Vector3(25, 0, 21));
        Assert.False(hud.HasWaitState);
        Tap(new Vector3(25, 0, 21));
        Assert.Equal(12, hud.cellMarker.GetHighlightedNode!.x);
    }

    /// <summary>
    /// The press opens the ring at once. Releasing after sliding to an entry carries out the shot,
    /// which starts the battle and costs points, unless the target has died meanwhile. Releasing
    /// without a choice leaves the ring open for a click.
    /// </summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, true)]
    [InlineData(true, false)]
    public void The_first_aimed_shot_may_be_chosen_by_sliding_or_by_a_click_while_its_target_lives(bool slides, bool lives)
    {
        world.Proto("Weapon", "Gun", "WeaponProto", "\"ammo\": \"Entities/Ammo/Fallback\", \"ammoCapacity\": 4, \"aimed\": { \"aP\": 4, \"range\": 30, \"shots\": 1 }");
        var (player, stray) = (world.Player.Character, Meet());
        stray.Character.fraction = "strays";
        stray.Character.SetRelationship(0);
        player.MainItem[0] = world.Make<Weapon>("Weapon", "Gun");
        (player.shotMode, player.AP) = (ShotMode.Aimed, 9);
        Press(stray.Position);
        Assert.True(hud.ContextMenu.IsShown);
        if (slides)
            hud.ContextMenu.SetSelected(MenuType.Aim_Head, true);
        if (!lives)
            stray.Character.HP = 0;
        Release();
        Assert.Equal((!slides, slides && lives), (hud.ContextMenu.IsShown, Game.World.battle.InBattle));
        Assert.Equal(slides && lives, player.AP < 9);
    }

    /// <summary>
    /// After 20 frames the press still counts as a tap and opens no ring; after 60 the ring is
    /// open, and releasing on Info writes one line about the body.
    /// </summary>
    [Theory]
    [InlineData(20, 0)]
    [InlineData(60, 1)]
    public void In_battle_only_a_long_press_on_a_body_means_the_body(int frames, int told)
    {
        var body = Meet();
        _ = Fight();
        // Fight has put its own stranger on the cell where this one stood, so the body is moved
        // away before it is pressed.
        body.Position = new Vector3(23, 0, 25);
        body.Character.creatureProto = new CreatureProto();
        (body.Character.HP, world.Player.Character.AP) = (0, 8);
        Press(body.Position);
        App.Current.RunFrames(frames);
        Assert.Equal((told == 1, true), (hud.ContextMenu.IsShown, Game.World.battle.InBattle));
        if (told == 1)
            hud.ContextMenu.SetSelected(MenuType.Info, true);
        Release();
        Assert.Equal((told, false), (hud.Log.Lines.Count(x => x.StartsWith("notification.you.see", StringComparison.Ordinal)), hud.ContextMenu.IsActive));
    }

    /// <summary>
    /// The box is added after the character was made, so its cached colliders have to be reset
    /// before a tap can find it.
    /// </summary>
    static CharacterComponent Meet()
    {
        GlobalEvents.PerformEvent(new LevelLoaded("Yard", ""));
        var stray = TestWorld.Character("Stray");
        stray.Position = new Vector3(27, 0, 27);
        stray.SceneObject.Add<BoxCollider>().Size = new Vector3(1, 3, 1);
        stray.ResetCachedColliders();
        stray.Cell();
        return stray;
    }

    CharacterComponent Fight()
    {
        var stray = Meet();
        Game.World.battle.ToBattle(world.Player, false);
        Game.World.battle.ToBattle(stray, false);
        stray.Character.fraction = "strays";
        stray.Character.SetRelationship(0);
        return stray;
    }

    void Tap(Vector3 place)
    {
        Press(place);
        Release();
    }

    /// <summary>
    /// Tests speak in world coordinates, while the input expects a point on the screen. The depth
    /// that the projection also yields is dropped.
    /// </summary>
    void Press(Vector3 place)
    {
        var at = Camera.Main!.WorldToScreen(place);
        hud.GameInput.OnDown(new Vector2(at.X, at.Y), null);
    }

    /// <summary>
    /// No place is passed along here, so the gesture ends where Press began it.
    /// </summary>
    void Release() => hud.GameInput.OnPointerUp(new PointerEvent(PointerEvent.Main, 0));
}
