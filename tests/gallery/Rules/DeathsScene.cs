/*
 * Kills six people one after another, each by a different blow from the table Ends, to show and
 * test how they fall. Build enters the killer well away from the rest, then the victims in the
 * order of Ends, and starts Kill on the killer. Both Kill and Check go by that order, so a new
 * entry at the front of Ends changes what Check must expect.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Aim = Zelk.CharacterComponent.Aim;
using DamageType = Zelk.WeaponProto.DamageTypeParam;

namespace Zelk.Gallery;

/// <summary>How people fall: by where the last blow went, and with what it tore off.</summary>
public sealed class DeathsScene : GalleryScene
{
    static readonly (string Body, Aim Aim, bool Burst, DamageType Type)[] Ends =
    [
        ("Man", Aim.Head, false, DamageType.Normal), ("Woman", Aim.Hands, false, DamageType.Normal), ("Man", Aim.Legs, false, DamageType.Normal),
        ("Woman", Aim.Torso, false, DamageType.Normal), ("Man", Aim.Torso, true, DamageType.Normal), ("Woman", Aim.Torso, false, DamageType.Explosion),
    ];

    readonly List<CharacterComponent> victims = [];

    public override int PictureFrames => 1200;

    public override void Build()
    {
        // Seeded before anyone enters, so that what is drawn from Rand comes out the same in each
        // run.
        Rand.Seed(3);
        Localization.Setup("en", true);
        _ = new Yard(new Vector3(0, 12, -9), new Vector3(0, 0.5f, 0.5f));
        App.Current.Assets.Load<Template>("Game")!.Instantiate();
        var killer = Enter("Woman", """, "character":"Player","caps":"Player","fraction":"player" """, new Vector3(0, 0, -20));
        killer.Character.GetProtoStats()!.PerksObservable.Add(CharacterStats.Perk.CloseCombat);
        // Two rows of three: entries 0 to 2 stand at x = -5, 0 and 5 with z = 3, the others at the
        // same x with z = -2.
        for (var i = 0; i < Ends.Length; i++)
            victims.Add(Enter(Ends[i].Body, ",\"character\":\"Stray\",\"fraction\":\"settlers\"", new Vector3(((i % 3) - 1) * 5, 0, i < 3 ? 3 : -2)));
        killer.StartRoutine(Kill(killer));
    }

    public override void Check()
    {
        App.Current.RunFrames(800);
        // The names may end in a 0 or 1, which is cut off, so that "DieLeg1" passes as "DieLeg".
        // The first three entries are compared, being the blows to head, hands and legs.
        Assert.Equal(["DieHeadshot", "DieHand", "DieLeg"], victims.Take(3).Select(x => x.Character.DeadAnim.TrimEnd('0', '1')));
        Assert.All(victims, x => Assert.True(x.IsDead));
    }

    /// <summary>
    /// The text in more is pasted straight after the proto, so it must begin with a comma and hold
    /// whole JSON properties.
    /// </summary>
    static CharacterComponent Enter(string body, string more, Vector3 at)
    {
        var character = App.Current.Assets.Load<Template>("Entities/Creature/" + body)!.Instantiate(at, Rotations.Yaw(180)).Get<CharacterComponent>()!;
        character.LoadEntity($$"""{"class":"Character","proto":"{{body}}"{{more}}}""");
        return character;
    }

    IEnumerator<Wait> Kill(CharacterComponent killer)
    {
        yield return Wait.Seconds(0.5f);
        for (var i = 0; i < Ends.Length; i++)
        {
            var (_, aim, burst, type) = Ends[i];
            // The damage equals the health that is left, so it is meant to kill at one blow. It
            // comes from 3 units in front of the victim, wherever the killer stands.
            victims[i].Damage(victims[i].Character.HP, victims[i].Position + new Vector3(0, 0, -3), killer, aim, burst, false, 0, false, 0, type, false, 0, 0, 0);
            // With this pause the sixth blow falls 0.5 + 5 * 0.3 = 2 seconds after the start.
            yield return Wait.Seconds(0.3f);
        }
    }
}
