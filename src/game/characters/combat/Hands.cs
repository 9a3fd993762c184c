/*
 * Keeps the models in a character's hands in step with its two main item slots and its shield.
 * Whatever changes a slot ends in Show, which clears the hand, attaches the new model, tells the
 * animator the weapon type and then settles the shot mode. Switch usually only starts a movement,
 * and the slots change in TakeOther. Slots are numbered 0 and 1, so 1 minus the index is the other
 * one.
 */
using static Zelk.CharacterComponent;

namespace Zelk;

/// <summary>What one character holds in its hands: a weapon, another ready to take, a shield.</summary>
sealed partial class Hands(CharacterComponent owner)
{
    /// <summary>On the model of the weapon in hand.</summary>
    WeaponLink? _weapon;

    /// <summary>
    /// Null while the hand is empty, hidden or holding a tool, and also for a model without a
    /// WeaponLink.
    /// </summary>
    public WeaponLink? Held => _weapon;

    public void Show(bool playAnim, Action? onWeaponLoaded)
    {
        var skeleton = owner.Skeleton;
        if (skeleton == null)
            return;
        // The link sits on the model that is about to be destroyed, so it is let go first and set
        // again only if a weapon is attached.
        _weapon = null;
        var animType = skeleton.WeaponLink == null ? 0 : ShowInHand(skeleton.WeaponLink);
        owner.Motions.TellWeapon(animType);
        // Needs the new link from ShowInHand, or it would have nothing to update.
        UpdateVisual();
        ChooseMode(false);
        // With an animation the shield is left where it is for now.
        if (!playAnim)
            ShowShield(InvalidateShieldMode.Auto);
        // Called before Show returns, but not at all when there is no skeleton.
        onWeaponLoaded?.Invoke();
    }

    public void ShowShield(InvalidateShieldMode mode)
    {
        var skeleton = owner.Skeleton;
        if (skeleton == null || skeleton.ShieldLink == null)
            return;
        // Both places are emptied before one is filled, so the shield is not seen twice. Without a
        // shield they stay empty.
        skeleton.ShieldLink.DestroyChildren();
        if (skeleton.ShieldBackLink != null)
            skeleton.ShieldBackLink.DestroyChildren();
        if (!owner.Character.HasShield)
            return;
        var bothHands = owner.Character.WeaponProto.Exists(out var weapon) && weapon.BothHands;
        // Auto goes by the weapon: one that needs both hands sends the shield to the back.
        // Pickaback does so whatever is held.
        var onBack = mode == InvalidateShieldMode.Pickaback || (mode == InvalidateShieldMode.Auto && bothHands);
        var (link, template) = (onBack ? skeleton.ShieldBackLink : skeleton.ShieldLink, owner.Character.Rucksack!.Prototype!.Template);
        if (link != null && template != null)
            owner.Attach(template, link);
    }

    public void Switch()
    {
        if (owner.Motions.IsBusy)
            return;
        var (now, next) = (AnimTypeOf(owner.Character.MainItemIndex), AnimTypeOf(1 - owner.Character.MainItemIndex));
        // With no movement to play, the exchange happens at once. Two slots of type 0 have nothing
        // to show either.
        if (!owner.IsHuman || owner.Animation == null || (now == 0 && next == 0))
        {
            TakeOther();
            return;
        }
        owner.Motions.Occupy();
        // The animator has to know the next weapon before the trigger starts the switch.
        owner.Motions.Tell("NextWeaponType", Motions.AnimTypeToWeaponType(next));
        owner.Motions.Trigger("WeaponSwitch");
    }

    public void TakeOther()
    {
        // Turned over first, because Show reads the slot from this index.
        owner.Character.MainItemIndex = 1 - owner.Character.MainItemIndex;
        Show(true, null);
        if (owner.IsPlayer && owner.Controller is PlayerControl player)
            player.OnWeaponSwitch();
    }

    public void PutAway()
    {
        // Fists are no item to pocket, so an unarmed weapon stays, as does anything that is not a
        // Weapon.
        if (owner.Character.MainItem[owner.Character.MainItemIndex] is not Weapon { Prototype: var proto } weapon || proto == null || proto.IsUnarmed)
            return;
        owner.Character.Inventory.Add(weapon, false);
        owner.Character.RemoveMainItem();
        // The slot is empty by now, so this clears the hand and, without an animation, also places
        // the shield anew.
        Show(false, null);
    }

    public void Hide()
    {
        _weapon = null;
        if (owner.Skeleton.Exists(out var skeleton) && skeleton.WeaponLink != null)
            skeleton.WeaponLink.DestroyChildren();
    }

    /// <summary>A tool, or nothing, in place of the weapon until that is shown again.</summary>
    public void Hold(Template? tool)
    {
        // Drops the link as well, so changes in ammunition do not touch the tool's model.
        Hide();
        if (tool != null && owner.Skeleton.Exists(out var skeleton) && skeleton.WeaponLink != null)
            owner.Attach(tool, skeleton.WeaponLink);
    }

    /// <summary>
    /// An empty slot gives 0, the same as a hand with nothing to show.
    /// </summary>
    int AnimTypeOf(int slot) => owner.Character.GetWeaponProto(slot).Exists(out var proto) ? proto.GetWeaponAnimType() : 0;

    /// <summary>Whether it is loaded can be seen.</summary>
    void UpdateVisual()
    {
        if (_weapon != null && owner.Character.Weapon is { } weapon)
            _weapon.UpdateVisual(weapon.Ammo.Count == 0);
    }

    /// <summary>Gives the set of movements for what is held.</summary>
    int ShowInHand(SceneObject hand)
    {
        hand.DestroyChildren();
        var animType = 0;
        if (owner.Character.WeaponProto.Exists(out var proto) && proto.Template.Exists(out var template))
        {
            // The link may sit on a part of the model that is switched off, so inactive children
            // are searched too.
            _weapon = owner.Attach(template, hand).GetInChildren<WeaponLink>(inactiveToo: true);
            animType = proto.GetWeaponAnimType();
        }
        // A fishing rod is recognised by the item's prototype, not as a weapon, and is moved like
        // a melee weapon.
        if (owner.Character.MainItem[owner.Character.MainItemIndex]?.Prototype is FishingRodProto rod && rod != null && rod.Template.Exists(out var model))
        {
            owner.Attach(model, hand);
            animType = Motions.MeleeAnimType;
        }
        return animType;
    }
}
