/*
 * Turns the use of water into a walk and a catch. Use demands a rod in the active hand and sets a
 * FishAction, which picks a place to stand in Activate, plays the fishing animation in Do and runs
 * the interaction script from Catch.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Water with fish in it. Whoever has a rod in the hand stands at the shore and tries; its script says what bites.</summary>
public sealed class FishingComponent : InteractiveComponent
{
    public Interactive? fishing => Entity as Interactive;

    public override bool CanUseInBattle => false;

    public override void Use(CharacterComponent character)
    {
        if (character.Character.MainItem[character.Character.MainItemIndex]?.Prototype is FishingRodProto rod && rod != null)
            character.SetAction(new FishAction(this));
        else
            Game.World.Msg(false, "notification.fishing.no_rod");
    }

    public sealed class FishAction(InteractiveComponent target) : CharacterAction
    {
        readonly ContextMenuHUD.MenuType choice = Game.World.Player?.DefultMenuAction ?? ContextMenuHUD.MenuType.None;

        public override void Activate(CharacterComponent owner)
        {
            if (target == null)
                return;
            var places = target.Get<PlacePoints>();
            // With a shore point the character must stand right on it, hence range 0; without one,
            // coming within 1 of the water's own position will do.
            var shore = places == null ? null : places.GetNearest(owner.Position, false);
            (_activationPoint, _activationRange) = shore == null ? (target.Position, 1) : (shore.Position, 0);
            GoToPoint(owner);
        }

        public override void Do(CharacterComponent owner)
        {
            if (target == null || Game.World.battle.InBattle)
                return;
            // Height is dropped so that the character turns without tilting.
            owner.DestinationOrientation = Rotations.Look((target.Position - owner.Position) with { Y = 0 });
            owner.FishAnim(Catch);
        }

        void Catch()
        {
            // The water may be gone by the time the animation calls back.
            if (target != null)
                target.PlayInteraction(choice);
        }
    }
}
