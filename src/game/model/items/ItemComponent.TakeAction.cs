/*
 * Takes an item in two stages: Do spends the action points and starts an animation, and Take, its
 * callback, moves the item into the inventory. Both stages ask LiesThere, because the item can
 * vanish in between.
 */
namespace Zelk;

public partial class ItemComponent
{
    /// <summary>Walks to an item on the ground and puts it into the pocket.</summary>
    public sealed class TakeAction : CharacterAction
    {
        const int Cost = 2;
        const float ReachWithoutBending = 2;
        const float FadeSeconds = 0.1f;

        readonly ItemComponent component;

        public TakeAction(ItemComponent component)
        {
            this.component = component;
            _activationRange = 0;
        }

        /// <summary>Somebody else may have been quicker.</summary>
        bool LiesThere => component != null && component.SceneObject.ActiveInHierarchy && component.item is not null;

        public override void Activate(CharacterComponent owner) => WalkTo(owner, component);

        public override void Do(CharacterComponent owner)
        {
            if (!LiesThere)
                return;
            owner.Character.AP -= Cost;
            var height = Math.Abs(component.Position.Y - owner.Position.Y);
            // Exactly 2 is already too much for bending: a height of 1.9 plays Pickup, 2 plays
            // Use.
            owner.UseAnim(() => Take(owner), height < ReachWithoutBending ? "Pickup" : "Use");
        }

        void Take(CharacterComponent owner)
        {
            // An open inventory screen or a refused theft leaves the item where it is.
            if (!LiesThere || Game.World.HUD.Inventory.IsShown || !owner.TrySteal(component.item!.fraction))
                return;
            var item = component.item!;
            // Cleared only after TrySteal has read it; from here on the item is nobody's.
            item.fraction = "";
            if (!owner.IsAi)
                Tell(item);
            owner.Character.Inventory.Add(item, true);
            if (!item.HasKey(GameConstants.KEY_LOOTED))
                owner.Character.results.CheckMoney(item);
            // Hidden at once, so LiesThere fails for anyone else during the 0.1 seconds until the
            // object is destroyed.
            component.SceneObject.SetActive(false);
            component.SceneObject.Destroy(FadeSeconds);
        }

        static void Tell(Item item)
        {
            var caption = item.Prototype == null ? "" : item.Prototype.Caption;
            if (item.Count < 2)
                Game.World.Msg(true, "notification.you.item.take", caption);
            else
                Game.World.Msg(true, "notification.you.item.take_n", caption, item.Count);
            Game.World.HUD.PlayUISound(Game.World.HUD.m_Sounds.takeItem);
        }
    }
}
