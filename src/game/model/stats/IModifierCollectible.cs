namespace Zelk;

/// <summary>Whatever changes the statistics of its holder.</summary>
public interface IModifierCollectible
{
    void CollectModifiers(Modifiers m);
}
