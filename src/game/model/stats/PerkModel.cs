using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>Tells the views of a perk screen which perk is being looked at.</summary>
public sealed class PerkModel : Component
{
    public ObservableProperty<Perk> Perk { get; } = new(CharacterStats.Perk.None);
}
