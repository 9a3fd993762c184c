/*
 * Walks the owner to another character and plays the "Use" animation, whose callback sends that
 * character away. Do needs the owner to see the target, and Ask tests for null again because the
 * target may vanish while the animation runs.
 */
namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Asks somebody to step aside.</summary>
    public sealed class GoAwayAction : CharacterAction
    {
        readonly CharacterComponent target;

        public GoAwayAction(CharacterComponent target) => (this.target, _activationRange) = (target, 0);

        public override void Activate(CharacterComponent owner) => WalkTo(owner, target);

        public override void Do(CharacterComponent owner)
        {
            if (target != null && owner.CheckVisibility(target))
                owner.UseAnim(Ask, "Use");
        }

        void Ask()
        {
            if (target != null)
                target.GoAway();
        }
    }
}
