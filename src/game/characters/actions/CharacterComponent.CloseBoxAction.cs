/*
 * Walks a character to a locker, takes two action points for closing it, and leaves the closing
 * itself to a callback given to the hand's animation.
 */
namespace Zelk;

public sealed partial class CharacterComponent
{
    public sealed class CloseBoxAction : CharacterAction
    {
        const int Cost = 2;

        readonly LockerComponent lockerComponent;

        /// <summary>
        /// With a range of 0 cells, DoAction lets this act only from the cell of the activation
        /// point.
        /// </summary>
        public CloseBoxAction(LockerComponent locker) => (lockerComponent, _activationRange) = (locker, 0);

        public override void Activate(CharacterComponent owner) => WalkTo(owner, lockerComponent);

        public override void Do(CharacterComponent owner)
        {
            if (lockerComponent == null)
                return;
            owner.Character.AP -= Cost;
            owner.UseAnim(Close, "Use");
        }

        void Close()
        {
            // Asked again, as the locker may have gone since Do handed this method to UseAnim.
            if (lockerComponent == null)
                return;
            lockerComponent.Close();
            Game.World.gameEvents.OnLockInteract(lockerComponent, GameEvents.LockInteractEventType.LockClose);
        }
    }
}
