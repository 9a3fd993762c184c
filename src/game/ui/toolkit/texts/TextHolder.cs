namespace Zelk;

/// <summary>Leads other components to the text of a template.</summary>
public sealed class TextHolder : Component
{
    Label _text = null!;

    public Label Text => _text;
}
