namespace Zelk;

/// <summary>One of the things that the party can do about an encounter.</summary>
public sealed class EncounterAnswer : Component
{
    public Label text = null!;
    public Button button = null!;
}
