/*
 * Lets a character consume an item, which begins the item's effects. Apply first asks CanApplyNow,
 * which refuses a missing prototype, engine fuel and, unless the prototype allows it, use in
 * battle. Then it begins the effects, counts the addictive dose for the player's side and plays
 * the animation. Nothing here takes the item away.
 */
using JSon;

namespace Zelk;

public class Consumable : Item
{
    public new ConsumableProto? Prototype
    {
        get => mProto as ConsumableProto;
        set => mProto = value;
    }

    /// <summary>Otherwise the player is told why.</summary>
    public bool CanApplyNow(CharacterComponent characterComponent)
    {
        var proto = Prototype;
        // A missing prototype is refused in silence, while fuel brings up its message, so even
        // asking can show the player something.
        if (proto == null || IsKeptForEngines())
            return false;
        if (proto.canUseInBattle || !Game.World.battle.InBattle)
            return true;
        Game.World.HUD.Refuse("notification.consumable.cantuse.inbattle", characterComponent);
        return false;
    }

    /// <summary>Begins its effects on a character; false when this is not the time for it.</summary>
    public bool Apply(CharacterComponent characterComponent, CharacterComponent? initiator)
    {
        if (!CanApplyNow(characterComponent))
            return false;
        // Cannot be null here, since CanApplyNow refuses an item without a prototype.
        var proto = Prototype!;
        foreach (var effect in proto.Effects)
            characterComponent.BeginEffect(effect.Get(), initiator);
        if (characterComponent.IsPlayerOrTeammate)
            CountAddiction(characterComponent, proto);
        // The animation is only for show: a character who is not idle still gets the effects, and
        // the result is still true.
        if (proto.AnimationTrigger.Length > 0 && characterComponent.InIdleState)
            characterComponent.SetAnimTrigger(proto.AnimationTrigger);
        return true;
    }

    /// <summary>Tells who wants to drink fuel what it is for.</summary>
    public bool IsKeptForEngines()
    {
        if (!Prototype.Exists(out var proto) || !proto.IsForEngines)
            return false;
        Game.World.Msg(true, "notification.consumable.cantuse.fuel");
        return true;
    }

    protected override void DeserializeProto(JNode node) => DeserializeProto<ConsumableProto>(node, ConsumableProto.ConsumableFolder);

    /// <summary>Whatever a drink is mixed with, it counts once.</summary>
    static void CountAddiction(CharacterComponent characterComponent, ConsumableProto proto)
    {
        foreach (var reference in proto.Effects)
        {
            var effect = reference.Get();
            // The first addictive effect decides the counter. With a plain, an alcoholic and a
            // drug effect in that order, Alcohol rises by 1 and Drugs stays.
            if (effect == null || effect._addiction is not (EffectProto.AddictionEffect.Alcoholic or EffectProto.AddictionEffect.Drug))
                continue;
            var counter = effect._addiction == EffectProto.AddictionEffect.Alcoholic ? CharacterResults.Data.Alcohol : CharacterResults.Data.Drugs;
            characterComponent.Character.results.AddData(counter, 1);
            return;
        }
    }
}
