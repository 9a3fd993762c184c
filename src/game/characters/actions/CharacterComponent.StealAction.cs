/*
 * Walks the owner to a living target and opens its pockets through DoPocket after the "Use"
 * animation. Do checks dialogs and sight before the animation starts, and Open checks the target
 * again when it calls back.
 */
namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Reaches into the pocket of somebody who stands there.</summary>
    public sealed class StealAction : CharacterAction
    {
        readonly CharacterComponent target;

        public StealAction(CharacterComponent target) => (this.target, _activationRange) = (target, 0);

        public override void Activate(CharacterComponent owner) => WalkTo(owner, target);

        public override void Do(CharacterComponent owner)
        {
            if (target == null)
            {
                // The target is gone, so the owner is halted instead of being left on its way.
                owner.Stop(false);
                return;
            }
            if (owner.InDialog || target.InDialog)
                return;
            // Without sight there is no animation, only a refusal on the HUD.
            if (owner.CheckVisibility(target))
                owner.UseAnim(() => Open(owner), "Use");
            else
                Game.World.HUD.Refuse("notification.you.cantget", target);
        }

        void Open(CharacterComponent owner)
        {
            if (target == null || !target.SceneObject.ActiveInHierarchy)
                return;
            if (target.IsMoving)
                Game.World.HUD.Refuse("notification.steal_walks", target);
            // The flag marks this as stealing; PocketAction calls the same method with false.
            owner.DoPocket(target, true);
        }
    }
}
