namespace Zelk;

public sealed partial class DoorComponent
{
    public sealed class OpenLockerAction(DoorComponent target) : LockerAction(target)
    {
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
            var wasOpen = target.IsOpen;
            target.OpenOrClose();
            Game.World.gameEvents.OnLockInteract(target, wasOpen ? GameEvents.LockInteractEventType.LockClose : GameEvents.LockInteractEventType.LockOpen);
        }

        void Open(CharacterComponent owner)
        {
            if (target == null || target.door is not { } door)
                return;
            if (Unlock(owner, door))
                OnUnlocked();
            else
                Refuse(door);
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
