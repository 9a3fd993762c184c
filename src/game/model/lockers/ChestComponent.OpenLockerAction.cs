/*
 * Opens a chest from the callback of a use animation. Open has three outcomes: a hallucinating
 * owner gets a script instead of the contents, a successful Unlock leads to ShowContents, and
 * otherwise the attempt just costs action points, as the hallucination does too. OnUnlocked enters
 * ShowContents directly, for the player's character.
 */
namespace Zelk;

public sealed partial class ChestComponent
{
    public sealed class OpenLockerAction(ChestComponent target) : LockerAction(target)
    {
        const string Hallucination = "Entities/Behavior/Hallucinating_Object";

        public override void Do(CharacterComponent owner) => owner.UseAnim(() => Open(owner), "Use");

        protected override void OnUnlocked() => ShowContents(Game.World.PlayerCharacter);

        void Open(CharacterComponent owner)
        {
            // Runs as the animation's callback, so the chest may have gone or been hidden since
            // Do.
            if (target == null || !target.SceneObject.ActiveInHierarchy || target.chest is not { } chest)
                return;
            chest.Inventory.OwnerName = target.SceneObject.Name;
            // A missing condition and one at Normal both fall through to the lock.
            if (owner.Character.Hallucinating is { Level: not ConditionLevel.Normal })
            {
                // Whoever sees things finds something else in there.
                var graph = ResourceManager.Load<TextAsset>(Hallucination, ResourceManager.EXT_SCRIPT);
                if (graph != null)
                    owner.PlayState(graph, owner.SceneObject);
                owner.Character.AP -= Cost;
                return;
            }
            if (Unlock(owner, chest))
            {
                ShowContents(owner);
                return;
            }
            if (Refuse(chest))
                Game.World.TutorialController.HandleEvent(TutorialEvent.TryOpenByCode);
            owner.Character.AP -= Cost;
        }

        void ShowContents(CharacterComponent? owner)
        {
            if (target.chest is not { } chest)
                return;
            // Set again because OnUnlocked arrives here without passing through Open.
            chest.Inventory.OwnerName = target.SceneObject.Name;
            // Comes before the pocket is shown, so money is counted while it is still in the
            // chest.
            LootChest(target);
            if (owner != null)
                Game.World.HUD.ShowPocket(owner, chest.Inventory, false, chest.fraction, null, null);
            Game.World.gameEvents.OnLockInteract(target, GameEvents.LockInteractEventType.LockOpen);
        }
    }
}
