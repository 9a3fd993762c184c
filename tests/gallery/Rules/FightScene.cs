using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>A traveller, a robber and a wolf fight turn by turn until one side is left.</summary>
public sealed class FightScene : GalleryScene
{
    readonly List<CharacterComponent> fighters = [];
    Label log = null!;

    public override int PictureFrames => 620;

    public override void Build()
    {
        Rand.Seed(5);
        Localization.Setup("en", true);
        var yard = new Yard(new Vector3(12, 12, 0), new Vector3(12, 1, 11.5f));
        log = yard.Text("", 30, 30, 620, 400);
        App.Current.Assets.Load<Template>("Game")!.Instantiate();
        var grid = new SceneObject("Level").Add<Pathfinder>();
        (grid.Width, grid.Height) = (12, 12);
        grid.CreateMap(true);
        foreach (var cell in grid.Map)
            cell.walkable = true;
        Enter("Woman", "Player", "player", "Revolver", 3, 5);
        Enter("Man", "Stray", "strays", "Shotgun", 8, 6);
        Enter("Wolf", "Wolf", "beasts", "", 6, 8);
        fighters[0].StartRoutine(Begin());
    }

    public override void Check()
    {
        App.Current.RunFrames(60 * 90);
        Assert.Contains(fighters, x => x.IsDead);
        Assert.False(Game.World.battle.InBattle);
        Assert.DoesNotContain("notification", log.Text);
    }

    void Enter(string body, string person, string fraction, string weapon, int x, int y)
    {
        var at = Pathfinder.GetPostionByCell(x, y);
        var character = App.Current.Assets.Load<Template>("Entities/Creature/" + body)!.Instantiate(new Vector3(at.X, 0, at.Y), Quaternion.Identity).Get<CharacterComponent>()!;
        var ammo = weapon == "Shotgun" ? "Ammo_12g" : "Ammo_9mm";
        var armed = weapon.Length == 0 ? "" : $$$""","item1":{"class":"Weapon","proto":"{{{weapon}}}","ammo":{"proto":"{{{ammo}}}","count":"2"}}""";
        var caps = fighters.Count == 0 ? ",\"caps\":\"Player\"" : "";
        character.LoadEntity($$"""{"class":"Character","proto":"{{body}}","character":"{{person}}","fraction":"{{fraction}}"{{caps}}{{armed}}}""");
        fighters.Add(character);
    }

    IEnumerator<Wait> Begin()
    {
        yield return Wait.Seconds(0.5f);
        foreach (var fighter in fighters)
        {
            fighter.Controller = new Order(fighters) { CharacterComponent = fighter };
            Game.World.battle.ToBattle(fighter, false);
        }
        while (true)
        {
            log.Text = string.Join("\n", Game.World.HUD.Log.Lines.TakeLast(12));
            yield return Wait.NextFrame;
        }
    }

    /// <summary>Attacks the nearest of the others, loads when empty, and comes closer when it can't hit.</summary>
    sealed class Order(List<CharacterComponent> all) : CharacterControl
    {
        public override void OnTurnUpdate()
        {
            var me = CharacterComponent;
            var foe = all.Where(x => x != me && !x.IsDead).MinBy(x => Vector3.Distance(x.Position, me.Position));
            var weapon = me.Character.Weapon;
            if (foe == null || weapon?.Prototype == null)
            {
                SkipTurn(false);
                return;
            }
            if (me.Character.shotMode == ShotMode.Reload)
            {
                if (me.ReloadWeapon(false) == CharacterComponent.ReloadResult.Done)
                    me.NextShotMode();
                else
                    SkipTurn(true);
                return;
            }
            var mode = weapon.Prototype.GetMode(me.Character.shotMode);
            var near = GetTargetDistance(foe.Position) <= mode.GetRange(false) && me.ChanceToHit(foe, 0, false) > 30;
            if (near && me.Character.AP >= mode.AP)
                me.Attack(foe, CharacterComponent.Aim.Torso);
            else if (near || me.Character.AP < 2)
                SkipTurn(true);
            else
                Approach(me, foe);
        }

        static void Approach(CharacterComponent me, CharacterComponent foe)
        {
            var before = me.Path.Count;
            me.MoveTo(foe.Position, 1, true);
            if (me.Path.Count == before)
                me.Character.AP = 0;
        }
    }
}
