namespace Zelk;

/// <summary>A value of a character beside the most that it can be, in figures and as a bar.</summary>
public abstract class CharacterGaugeView : CharacterFollower
{
    LocText? _text;

    /// <summary>From 0 to 1.</summary>
    Slider? _progress;

    protected void Show(float share, params object?[] figures)
    {
        if (_text != null)
            _text.SetTextValues(figures);
        if (_progress != null)
            _progress.SetSilently(share);
    }
}
