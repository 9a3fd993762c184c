/*
 * Lets this character take the consumable that the initiator holds. The offer passes FindRefusal
 * and CanApplyNow before the world's event is raised and the item applied; up to then a false
 * result leaves the item untouched. The cost falls on the initiator, whose UseUp takes one piece
 * from the hand and leaves the waste, and who also plays the movement.
 */
namespace Zelk;

public sealed partial class CharacterComponent
{
    const string Accepting = "whoop.accepting.";

    /// <summary>Takes what somebody holds out. Strangers may refuse drink, drugs and smoke; then it is kept.</summary>
    public bool ApplyConsumableFromMainItemSlotToThis(CharacterComponent initiator)
    {
        if (initiator.Character.Consumable is not { Prototype: var proto } item || proto == null)
            return false;
        if (FindRefusal(proto) is { } refusal)
        {
            SayOfConsumable(refusal);
            return false;
        }
        // Unlike a refusal, this ends without a word.
        if (!item.CanApplyNow(this))
            return false;
        Game.World.gameEvents.OnPlayerConsumableApply(item, this);
        SayOfConsumable("apply");
        // Apply decides only whether a piece is used up; the movement and the true result follow
        // either way.
        if (item.Apply(this, initiator))
            initiator.UseUp(item, proto);
        initiator.ShowAnimConsumableUse();
        return true;
    }

    /// <summary>What somebody says who is given something; animals make do with dots.</summary>
    public void WhoopConsumable(string whoop)
    {
        // The player says nothing, nor does a mute character. One without a prototype counts as
        // able to speak.
        var proto = Character.CharProto;
        if (!IsPlayer && (proto == null || !proto.HasSpecialty(CharacterProto.SpecialtyMask.Mute)))
            Words.Say(IsHuman ? whoop : "...", Tone.Plain);
    }

    /// <summary>The hands put the weapon away and lift something to the mouth.</summary>
    public void ShowAnimConsumableUse()
    {
        // Without this parameter nothing happens at all, and the weapon stays in sight.
        if (!Motions.HasAnimatorParameter("UseConsumable"))
            return;
        HideWeapon();
        Motions.Occupy();
        Motions.Trigger("UseConsumable");
        // Anything in the hand but a weapon, such as the waste that UseUp has just left there,
        // gives type 0.
        var type = Character.MainItem[Character.MainItemIndex] is Weapon { Prototype: var proto } && proto != null ? proto.GetWeaponAnimType() : 0;
        Motions.Tell("NextWeaponType", AnimTypeToWeaponType(type));
    }

    /// <summary>
    /// The kind and a drawn number make the key of the text, such as whoop.accepting.nodrug.3, so a
    /// new kind needs its own numbered texts.
    /// </summary>
    void SayOfConsumable(string kind) => WhoopConsumable(Localization.Localize($"{Accepting}{kind}.{Rand.ForShow.Range(0, 5)}"));

    /// <summary>
    /// Gives the kind of refusal for SayOfConsumable, or null if the thing is accepted. NoAny is
    /// asked first and so binds the player and teammates too; the other restrictions hold only for
    /// strangers.
    /// </summary>
    string? FindRefusal(ConsumableProto proto)
    {
        var own = Character.CharProto;
        if (own == null)
            return null;
        if (own.HasAcceptingRestriction(CharacterProto.AcceptingRestrictionMask.NoAny))
            return "noany";
        if (IsPlayerOrTeammate)
            return null;
        foreach (var reference in proto.Effects)
        {
            var effect = reference.Get();
            if (effect == null)
                continue;
            // The first match decides: an effect named ciggy is judged as smoke even if its
            // addiction is Drug.
            var (mask, answer) = effect.Name.Equals("ciggy", StringComparison.OrdinalIgnoreCase) ? (CharacterProto.AcceptingRestrictionMask.NoCiggy, "nociggy")
                : effect._addiction == EffectProto.AddictionEffect.Drug ? (CharacterProto.AcceptingRestrictionMask.NoDrug, "nodrug")
                : effect._addiction == EffectProto.AddictionEffect.Alcoholic ? (CharacterProto.AcceptingRestrictionMask.NoAlco, "noalco")
                : (CharacterProto.AcceptingRestrictionMask.None, "");
            // An effect of no listed kind has an empty answer and is passed over; the next one may
            // still lead to a refusal.
            if (answer.Length > 0 && own.HasAcceptingRestriction(mask))
                return answer;
        }
        return null;
    }

    /// <summary>Leaves the empty bottle in the hand, or in the pocket while there is more in the hand.</summary>
    void UseUp(Consumable item, ConsumableProto proto)
    {
        var waste = proto.waste.IsValid() && proto.waste.Get().Exists(out var left) ? left.CreateEntity() as Item : null;
        // The last piece is replaced in the hand by its waste, or by nothing. With 3 in the hand,
        // 2 stay there and the waste goes to the inventory.
        if (item.Count < 2)
        {
            Character.MainItem[Character.MainItemIndex] = waste;
            return;
        }
        item.Count--;
        if (waste is null)
            return;
        if (Character.Inventory.FindSame(waste) is not { } stack)
        {
            Character.Inventory.Add(waste, false);
            return;
        }
        // The count is changed behind the inventory's back, so its weight has to be marked as out
        // of date.
        stack.Count++;
        Character.Inventory.InvalidateWeight();
    }
}
