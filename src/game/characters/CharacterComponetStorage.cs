namespace Zelk;

/// <summary>Says whom a row of the party's list shows; the widgets of the row follow it.</summary>
public sealed class CharacterComponetStorage : Component
{
    [field: NonSerialized]
    public ObservableProperty<CharacterComponent?> CharacterComponent { get; set; } = new(null);
}
