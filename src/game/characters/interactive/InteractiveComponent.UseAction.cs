/*
 * Walks a character to an object, charges action points and runs its interaction script, either at
 * once or when the use animation calls back.
 */
namespace Zelk;

public partial class InteractiveComponent
{
    public sealed class UseAction(InteractiveComponent target) : CharacterAction
    {
        const int Cost = 2;

        /// <summary>On the way there the player may look at other things.</summary>
        readonly ContextMenuHUD.MenuType choice = Game.World.Player?.DefultMenuAction ?? ContextMenuHUD.MenuType.None;

        public override void Activate(CharacterComponent owner)
        {
            _activationRange = 0;
            WalkTo(owner, target);
        }

        public override void Do(CharacterComponent owner)
        {
            var proto = target == null ? null : target.interactive?.Prototype;
            // Checked here because a battle may have begun during the walk.
            if (proto == null || (Game.World.battle.InBattle && !proto.CanUseInBattle))
                return;
            // The AP setter stops at 0, so with 1 point left the result is 0, not -1.
            owner.Character.AP -= Cost;
            if (proto.ShowUseAnim)
                owner.UseAnim(UseCallBack, "Use");
            else
                UseCallBack();
        }

        void UseCallBack()
        {
            if (target != null)
                target.PlayInteraction(choice);
        }
    }
}
