/*
 * Plays a scripted fight between the player and a stray, with numbers, log and a death at its end.
 * Build instantiates the game first, as Game.World is needed from then on, then enters both and
 * starts Fight on the player. Fight brings the two into battle and deals the blows itself, by
 * direct calls, until the stray is dead. Check lets this run its course and then looks at the kill
 * count, the experience and the log.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Aim = Zelk.CharacterComponent.Aim;

namespace Zelk.Gallery;

/// <summary>Blow by blow: numbers rise over heads, the log tells what happened, and who is beaten falls.</summary>
public sealed class BlowsScene : GalleryScene
{
    CharacterComponent player = null!;
    CharacterComponent stray = null!;

    public override int PictureFrames => 200;

    public override void Build()
    {
        Localization.Setup("en", true);
        _ = new Yard(new Vector3(0, 11, -9), new Vector3(0, 2, 0.5f));
        App.Current.Assets.Load<Template>("Game")!.Instantiate();
        player = Enter("Woman", """{"class":"Character","proto":"Woman","character":"Player","caps":"Player","fraction":"player"}""", new Vector3(-2, 0, 0));
        stray = Enter("Man", """{"class":"Character","proto":"Man","character":"Stray","fraction":"strays"}""", new Vector3(2, 0, 0));
        Game.World.TutorialController.Skip(player);
        player.LookAt(stray.Position, true);
        stray.LookAt(player.Position, true);
        player.StartRoutine(Fight());
    }

    public override void Check()
    {
        App.Current.RunFrames(900);
        Assert.True(stray.IsDead);
        Assert.Equal(1, player.Character.results.Kills["man"]);
        // The player must have gained some experience, but no more than the stray's own value.
        Assert.InRange(player.Character.GetProtoStats()!.ExperiencePointsObservable.Value, 1, stray.Character.GetProtoStats()!.ExperiencePointsObservable.Value);
        Assert.DoesNotContain(Game.World.HUD.Log.Lines, x => x.Contains("notification", StringComparison.Ordinal));
    }

    static CharacterComponent Enter(string body, string record, Vector3 at)
    {
        var character = App.Current.Assets.Load<Template>("Entities/Creature/" + body)!.Instantiate(at, Quaternion.Identity).Get<CharacterComponent>()!;
        character.LoadEntity(record);
        return character;
    }

    IEnumerator<Wait> Fight()
    {
        yield return Wait.NextFrame;
        Game.World.battle.ToBattle(player, false);
        Game.World.battle.ToBattle(stray, false);
        // Nothing but the stray's death ends the loop, so the 900 frames in Check have to be
        // enough for it.
        for (var blow = 1; !stray.IsDead; blow++)
        {
            yield return Wait.Seconds(0.9f);
            // Every third blow is a critical one to the head for 9. The rest go to the torso, 4 on
            // odd and 3 on even counts, so the first three pass 4, 3 and 9 to Damage.
            var crit = blow % 3 == 0;
            stray.Damage(crit ? 9 : 3 + (blow % 2), player.Position, player, crit ? Aim.Head : Aim.Torso, false, false, 0, crit, blow == 3 ? 1 : 0, WeaponProto.DamageTypeParam.Normal, false, 0, 0, 0);
            // The player loses 4 with the second blow and gets 4 back with the third, so that harm
            // and healing are both seen on her. Death is tested at the head of the loop, so the
            // healing comes even if the third blow kills.
            if (blow == 2)
                player.DirectDamage(4);
            if (blow == 3)
                player.Heal(4, true);
        }
    }
}
