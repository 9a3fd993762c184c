/*
 * Stages a fight of six on a 12 by 12 grid and plays it out without a person at the mouse. Build
 * prepares the yard, the log label and a grid that is walkable throughout, then starts the routine
 * Begin. Begin enters the fighters, puts them into battle and from then on refreshes the log once
 * a frame, calling Order when the first fighter is to act. Check drives the frames and watches
 * that no turn goes on too long. Both sides share the list of fighters, whose first entry must be
 * the player.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>A traveller with a companion and a dog meets robbers and a wolf. All fight turn by turn until one side is left.</summary>
public sealed class FightScene : GalleryScene
{
    /// <summary>
    /// In order of entry. Enter takes an empty list to mean that the player is coming in, and Check
    /// and Begin read index 0 as the player.
    /// </summary>
    readonly List<CharacterComponent> fighters = [];
    Label log = null!;

    public override int PictureFrames => 861;

    public override void Build()
    {
        Rand.Seed(5);
        Localization.Setup("en", true);
        var yard = new Yard(new Vector3(12, 12, 0), new Vector3(12, 1, 11.5f));
        log = yard.Text("", 30, 30, 620, 400);
        App.Current.Assets.Load<Template>("Game")!.Instantiate();
        var grid = new SceneObject("Level").Add<Pathfinder>();
        (grid.Width, grid.Height) = (12, 12);
        // The size has to be set before this, and the map must exist before its cells can be
        // opened below.
        grid.CreateMap(true);
        foreach (var cell in grid.Map)
            cell.walkable = true;
        Game.World.StartRoutine(Begin());
    }

    public override void Check()
    {
        const int LongestTurn = 60 * 20;
        var (battle, holder, since) = (Game.World.battle, (CharacterComponent?)null, 0);
        // The list is empty until Begin has run, so the test for 60 frames comes first and keeps
        // fighters[0] from being read too early. It also bridges the half second before the battle
        // starts. The upper limit is 14400 frames.
        for (var frame = 0; frame < 60 * 240 && (frame < 60 || battle.InBattle) && (frame < 60 || !fighters[0].IsDead); frame++)
        {
            App.Current.RunFrames(1);
            // The count starts again whenever the turn passes to another, so one holder may keep
            // it for 1200 frames at most.
            if (battle.GetCurrentCharacter != holder)
                (holder, since) = (battle.GetCurrentCharacter, frame);
            Assert.InRange(frame - since, 0, LongestTurn);
        }
        Assert.Contains(fighters, x => x.IsDead);
        // Nobody takes a turn once the player is dead.
        Assert.True(fighters[0].IsDead || !battle.InBattle);
        Assert.DoesNotContain("notification", log.Text);
    }

    void Enter(string body, string person, string fraction, string weapon, int x, int y)
    {
        // The grid is flat: the second coordinate of the cell's place becomes Z in the world.
        var at = Pathfinder.GetPostionByCell(x, y);
        var character = App.Current.Assets.Load<Template>("Entities/Creature/" + body)!.Instantiate(new Vector3(at.X, 0, at.Y), Quaternion.Identity).Get<CharacterComponent>()!;
        var ammo = weapon switch { "Shotgun" => "Ammo_12g", "HuntingRifle" => "Ammo_7_62mm", _ => "Ammo_9mm" };
        // Three dollar signs make three braces an insertion, so the single and double braces of
        // the JSON stay as they are. The leading comma lets the piece follow the fraction; dog and
        // wolf have no weapon and add nothing.
        var armed = weapon.Length == 0 ? "" : $$$""","item1":{"class":"Weapon","proto":"{{{weapon}}}","ammo":{"proto":"{{{ammo}}}","count":"2"}},"inventory":[{"class":"Ammo","proto":"{{{ammo}}}","count":"12"}]""";
        var caps = fighters.Count == 0 ? ",\"caps\":\"Player\"" : fraction == "player" ? ",\"caps\":\"TeamMate\"" : "";
        character.LoadEntity($$"""{"class":"Character","proto":"{{body}}","character":"{{person}}","fraction":"{{fraction}}"{{caps}}{{armed}}}""");
        // Asked before the fighter is added, while the count is still 0 for the player.
        if (fighters.Count == 0)
            Game.World.TutorialController.Skip(character);
        fighters.Add(character);
    }

    IEnumerator<Wait> Begin()
    {
        // The factions know each other from the first frame on.
        yield return Wait.NextFrame;
        Enter("Woman", "Player", "player", "Revolver", 3, 5);
        Enter("Man", "Warden", "player", "HuntingRifle", 2, 7);
        Enter("Dog", "Dog", "player", "", 4, 7);
        Enter("Man", "Stray", "strays", "Shotgun", 8, 6);
        Enter("Man", "Stray", "strays", "Machete", 9, 8);
        Enter("Wolf", "Wolf", "beasts", "", 7, 9);
        yield return Wait.Seconds(0.5f);
        foreach (var fighter in fighters)
            Game.World.battle.ToBattle(fighter, false);
        while (true)
        {
            log.Text = string.Join("\n", Game.World.HUD.Log.Lines.TakeLast(12));
            // Waiting for the idle state keeps a new order from being given while the last one is
            // still being carried out.
            if (Game.World.battle.IsOwnTurn(fighters[0]) && fighters[0].InIdleState)
                Order(Game.World.Player!, fighters[0]);
            yield return Wait.NextFrame;
        }
    }

    /// <summary>What a player would do who only ever goes for the nearest. The others have plans of their own.</summary>
    void Order(PlayerControl control, CharacterComponent me)
    {
        // With no foe left alive MinBy gives null, and the turn is passed on below.
        var foe = fighters.Where(x => !x.IsPlayerOrTeammate && !x.IsDead).MinBy(x => Vector3.Distance(x.Position, me.Position));
        var weapon = me.Character.WeaponProto!;
        var points = me.Character.AP;
        // The order of the cases matters. At a chance of 30 or less she walks closer, unless the
        // weapon is to be reloaded, which needs no better aim. Otherwise the price of the present
        // mode decides: with 5 points and a price of 4 she acts, with 3 points she ends the turn.
        if (foe == null || points < 2)
            control.SkipTurn(true);
        else if (me.ChanceToHit(foe, 0, false) <= 30 && me.Character.shotMode != ShotMode.Reload)
            control.MoveTo(foe.Position, 1, true);
        else if (points >= weapon.GetAPCost(me.Character, me.Character.shotMode))
            control.ProcessTarget(foe, false);
        else
            control.SkipTurn(true);
    }
}
