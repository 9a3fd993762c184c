namespace Zelk;

public sealed partial class PlayerControl
{
    /// <summary>True when nobody noticed. Looking into a pocket is tried like taking something out of it.</summary>
    public bool TrySteal(Item item, bool steal) => false;

    public bool TryRepair(int level) =>
        CharacterComponent.GetDice(0, level - CharacterComponent.Character.Stats.Science + 100) < 50;
}
