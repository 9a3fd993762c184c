namespace Zelk;

/// <summary>How hungry somebody is, beside where it begins to hurt.</summary>
public sealed class CharacterHungerView : CharacterGaugeView
{
    protected override void Show(CharacterComponent character)
    {
        if (character.Character.HungerAddiction is not { } hunger)
            return;
        Watch(hunger.Hunger, _ => Setup(hunger));
        Setup(hunger);
    }

    void Setup(HungerAddiction hunger) => Show((float)hunger.Value / HungerAddiction.CriticalThreshold, hunger.Value, HungerAddiction.CriticalThreshold);
}
