using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Those who wait in the street attack after dark, between a burning barrel and a lamp.</summary>
public sealed class NightFightScene() : VisitScene(23, new Vector3(57, 0, 41), level: "Street")
{
    public override int PictureFrames => 520;

    public override void Check()
    {
        Arrive();
        Assert.True(App.Current.RunUntil(() => Game.World.battle.IsOwnTurn(Player), 30));
    }

    protected override void Prepare()
    {
        Rand.Seed(3);
        // Nobody asks for a toll first.
        Game.World.relationship.Set("player", "street", 0);
        var lidia = Cast.Enter("Stray_Woman", "Lidia", new Vector3(61, 0, 39), 270, "HuntingRifle");
        lidia.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        Game.World.StartRoutine(Begin());
    }

    static IEnumerator<Wait> Begin()
    {
        yield return Wait.Seconds(0.1f);
        Game.World.battle.ToBattle(Player, false);
        foreach (var stray in Game.World.GetAllCharacters().Where(x => x.SceneObject.Name.StartsWith("Stray", StringComparison.Ordinal)))
            Game.World.battle.ToBattle(stray, false);
    }
}
