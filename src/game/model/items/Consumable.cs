using JSon;

namespace Zelk;

public class Consumable : Item
{
    public new ConsumableProto? Prototype
    {
        get => mProto as ConsumableProto;
        set => mProto = value;
    }

    /// <summary>Begins its effects on a character; false when this is not the time for it.</summary>
    public bool Apply(CharacterComponent characterComponent, CharacterComponent? initiator)
    {
        var proto = Prototype;
        if (proto == null)
            return false;
        if (!proto.canUseInBattle && Game.World.battle.InBattle)
        {
            Game.World.Msg(true, "notification.consumable.cantuse.inbattle");
            return false;
        }
        foreach (var effect in proto.Effects)
            characterComponent.BeginEffect(effect.Get(), initiator);
        if (characterComponent.IsPlayerOrTeammate)
            CountAddiction(characterComponent, proto);
        if (proto.AnimationTrigger.Length > 0 && characterComponent.InIdleState)
            characterComponent.SetAnimTrigger(proto.AnimationTrigger);
        return true;
    }

    protected override void DeserializeProto(JNode node) => DeserializeProto<ConsumableProto>(node, ConsumableProto.ConsumableFolder);

    /// <summary>Whatever a drink is mixed with, it counts once.</summary>
    static void CountAddiction(CharacterComponent characterComponent, ConsumableProto proto)
    {
        foreach (var reference in proto.Effects)
        {
            var effect = reference.Get();
            if (effect == null || effect._addiction is not (EffectProto.AddictionEffect.Alcoholic or EffectProto.AddictionEffect.Drug))
                continue;
            var counter = effect._addiction == EffectProto.AddictionEffect.Alcoholic ? CharacterResults.Data.Alcohol : CharacterResults.Data.Drugs;
            characterComponent.Character.results.AddData(counter, 1);
            return;
        }
    }
}
