/*
 * Colours one line by its level and shapes it by its text; Width must be set before Text, because
 * only the Text setter hands the width to the layout.
 */
namespace Zelk;

/// <summary>One line of the list of conditions.</summary>
public sealed class StatusItem : Component
{
    Label _text = null!;
    Color _normalColor = Color.Black;
    Color _warningColor = Color.Black;
    Color _criticalColor = Color.Black;
    float _width;

    public ConditionLevel Level
    {
        set => _text.Color = value switch
        {
            ConditionLevel.Normal => _normalColor,
            ConditionLevel.Warning => _warningColor,
            ConditionLevel.Critical => _criticalColor,
            _ => _text.Color,
        };
    }

    public float Width
    {
        get => _width;
        set => _width = value;
    }

    /// <summary>An empty line keeps its width free and nothing else.</summary>
    public string Text
    {
        set
        {
            // An empty text with width 120 gives a minimum width of 120 and height 0, which is how
            // the list leaves room for the radiation meter.
            if (Get<LayoutItem>().Exists(out var item))
                (item.MinWidth, item.Height) = (_width, value.Length > 0 ? -1 : 0);
            if (Get<Graphic>().Exists(out var plate))
                plate.Color = value.Length > 0 ? Color.White : Color.Clear;
            _text.Text = value;
        }
    }
}
