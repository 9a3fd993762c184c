/*
 * Teleports a stray to a place eight units from where the visit begins and checks what the camp
 * makes of it. Check waits for the battle and for the cook's panic, sees that the guard stays
 * upright, then removes the threat and waits for the cook to go back to work.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>A stray has followed the player into the camp: who is armed looks there, and the others duck.</summary>
public sealed class NeighboursScene() : VisitScene(12, new Vector3(43, 0, 39))
{
    static CharacterComponent Called(string name) => App.Current.Scene.Find(name)!.Get<CharacterComponent>()!;

    public override void Check()
    {
        Arrive();
        Assert.True(App.Current.RunUntil(() => Game.World.battle.InBattle, 10));
        Assert.True(App.Current.RunUntil(() => Called("Cook").Animation!.CurrentState().Name == "Idle_Panic", 10), "the cook goes on stirring");
        Assert.False(Called("Guard").IsDucking);
        // Both the battle and the stray have to go before calm can return, which is given a longer
        // limit than the panic.
        Game.World.battle.UnRegisterAll();
        Called("Stray_1").Kill(CharacterComponent.KillMode.SetAsDead);
        Assert.True(App.Current.RunUntil(() => Called("Cook").Animation!.CurrentState().Name == "Work_Stir", 40), "the cook doesn't get over it");
    }

    protected override void Prepare() => Called("Stray_1").Teleport(new Vector3(51, 0, 39), true, false);
}
