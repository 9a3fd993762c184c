/*
 * Puts Lidia on the player's team, checks that she comes after a teleported player, then sets the
 * settlers' relationship to 0 and checks that she leaves the team without becoming an enemy.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Lidia walks with the party, until it falls out with the camp that fed her.</summary>
public sealed class CompanionScene() : VisitScene(14, new Vector3(39, 0, 45))
{
    static CharacterComponent Lidia => GameUtils.FindHierarchicalObject("Lidia")!.Get<CharacterComponent>()!;

    public override void Check()
    {
        Arrive();
        Player.Teleport(new Vector3(49, 0, 39), true, false);
        Assert.True(App.Current.RunUntil(() => Vector3.Distance(Lidia.Position, Player.Position) < 7, 15), "she stays behind");
        Player.Teleport(new Vector3(5, 0, 69), true, false);
        Game.World.relationship.Set("player", "settlers", 0);
        Assert.True(App.Current.RunUntil(() => !Lidia.IsTeamMate, 15), "she forgives too much");
        // Asked only after she has left the team, so that walking away and turning hostile are
        // told apart.
        Assert.False(Lidia.Character.IsEnemy(Player.Character.FractionIdx));
    }

    protected override void Prepare()
    {
        Game.World.notebook.AddNote("bowl_shared");
        Game.World.notebook.AddNote("lidia_joined");
        Lidia.Character.Caps.Set(Character.CharacterCaps.TeamMate);
    }
}
