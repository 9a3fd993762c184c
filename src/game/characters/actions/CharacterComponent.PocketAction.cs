/*
 * Walks the owner to a body and opens its pockets through DoPocket once the animation calls back.
 */
namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Goes through the pockets of the dead.</summary>
    public sealed class PocketAction : CharacterAction
    {
        const float ReachWithoutBending = 2;

        readonly CharacterComponent target;

        public PocketAction(CharacterComponent target) => (this.target, _activationRange) = (target, 0);

        public override void Activate(CharacterComponent owner) => WalkTo(owner, target);

        public override void Do(CharacterComponent owner)
        {
            if (target == null)
                return;
            // Only the difference in height counts, up or down: 0.5 plays "Pickup", while 2 or
            // more plays "Use".
            var height = Math.Abs(target.Position.Y - owner.Position.Y);
            owner.UseAnim(() => Open(owner), height < ReachWithoutBending ? "Pickup" : "Use");
        }

        void Open(CharacterComponent owner)
        {
            // The body may have been removed or switched off while the animation played.
            if (target != null && target.SceneObject.ActiveInHierarchy)
                owner.DoPocket(target, false);
        }
    }
}
