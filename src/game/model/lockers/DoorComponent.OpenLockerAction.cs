/*
 * Opens or shuts a door for a character who walks up to it. Activate starts the walk, Do spends
 * the action points and hands Open to the animation, and Open decides the rest: a door that stays
 * locked goes to Refuse, where the right code leads on to OnUnlocked, and an open door with
 * somebody in it waits in ShutOnceFree.
 */
namespace Zelk;

public sealed partial class DoorComponent
{
    public sealed class OpenLockerAction(DoorComponent target) : LockerAction(target)
    {
        const float Patience = 3;

        public override void Activate(CharacterComponent owner)
        {
            if (owner.IsPlayer && target.IsOpen && !Game.World.battle.InBattle)
                target.ClearDoorway();
            base.Activate(owner);
        }

        public override void Do(CharacterComponent owner)
        {
            if (target == null)
                return;
            Face(owner);
            owner.Character.AP -= Cost;
            owner.UseAnim(() => Open(owner), "Use");
        }

        protected override void OnUnlocked()
        {
            // Read before OpenOrClose, which flips the flag: a door that was open is reported as
            // LockClose.
            var wasOpen = target.IsOpen;
            target.OpenOrClose();
            Game.World.gameEvents.OnLockInteract(target, wasOpen ? GameEvents.LockInteractEventType.LockClose : GameEvents.LockInteractEventType.LockOpen);
        }

        void Open(CharacterComponent owner)
        {
            if (target == null || target.door is not { } door)
                return;
            if (!Unlock(owner, door))
                Refuse(door);
            else if (target.IsOpen && target.IsBlocked)
                target.StartRoutine(ShutOnceFree());
            else
                OnUnlocked();
        }

        /// <summary>Those who were asked aside are still on their way.</summary>
        IEnumerator<Wait> ShutOnceFree()
        {
            var end = Time.Now + Patience;
            yield return Wait.Until(() => !target.IsBlocked || Time.Now > end);
            // The door may have been shut during the wait, and turning it now would open it again.
            if (target.IsOpen)
                OnUnlocked();
        }

        void Face(CharacterComponent owner)
        {
            var places = target.SceneObject.Get<PlacePoints>();
            var place = places == null ? null : places.GetNearest(owner.Position, target.IsOpen);
            if (place != null)
                owner.LookDir(place.Forward, true);
            else
                owner.LookAt(target.Position, true);
        }
    }
}
