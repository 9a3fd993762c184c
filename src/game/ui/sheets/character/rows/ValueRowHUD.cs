using static Zelk.CharacterProtoStats;

namespace Zelk;

/// <summary>
/// A value with buttons that spend points on it and take them back. Every change reaches the character at once; the row
/// only remembers how much may still be taken back.
/// </summary>
public abstract class ValueRowHUD : Component, IExplained
{
    /// <summary>The row has not looked at its character yet.</summary>
    const int Unset = -1;

    /// <summary>Points for one click while Shift is held.</summary>
    const int LargeStep = 5;

    protected const string HigherColor = "33840eff";
    protected const string LowerColor = "bd250cff";

    public Label textValue = null!;

    protected StatInfoHUD? _info;
    Selectable? _more;
    Selectable? _less;

    /// <summary>The points added since the last reset.</summary>
    [NonSerialized]
    protected int mValue = Unset;

    /// <summary>The value that these were added to.</summary>
    [NonSerialized]
    protected int mAddValue;

    [NonSerialized]
    (int Final, int Base) shown = (int.MinValue, 0);

    protected static Character Shown => CharacterSelectorHUD.GetCurrent().Character;

    protected static CharacterProtoStats Stats => Shown.GetProtoStats()!;

    protected abstract Points FreePoints { get; }

    /// <summary>How many points the value can still take.</summary>
    protected abstract int Room { get; }

    /// <summary>What points can be taken back to.</summary>
    protected virtual int Least => GetValue();

    public abstract int GetValue();

    public abstract void SetValue(int value);

    public abstract void ShowInfo();

    public void Inc()
    {
        var free = FreePoints;
        if (free.Value <= 0 || Room <= 0)
            return;
        var step = IsLargeStep ? Math.Min(LargeStep, Math.Min(Room, free.Value)) : 1;
        Change(free, step);
    }

    public void Dec()
    {
        Begin();
        if (mValue > 0)
            Change(FreePoints, -(IsLargeStep ? Math.Min(LargeStep, mValue) : 1));
    }

    /// <summary>Whatever was spent stays spent.</summary>
    public void Reset() => mValue = Unset;

    public void Invalidate()
    {
        Begin();
        SetValue(mAddValue + mValue);
        ShowInfo();
    }

    public void HideInfo()
    {
        if (_info != null)
            _info.HideAt(SceneObject);
    }

    protected override void OnStep()
    {
        Begin();
        var now = Measure();
        if (now != shown)
        {
            shown = now;
            Show(now.Final, now.Base);
        }
        if (_more != null)
            _more.Interactable = FreePoints.Value > 0 && Room > 0;
        if (_less != null)
            _less.Interactable = mValue > 0;
    }

    /// <summary>The value with all that acts on the character, and without.</summary>
    protected abstract (int Final, int Base) Measure();

    protected virtual void Show(int final, int own) => textValue.Text = GameUtils.GetColorValue(final, own, HigherColor, LowerColor);

    static bool IsLargeStep => Engine.Input.Held(KeyCode.LeftShift);

    void Change(Points free, int step)
    {
        Begin();
        free.Inc(-step);
        mValue += step;
        Invalidate();
    }

    void Begin()
    {
        if (mValue != Unset)
            return;
        mAddValue = Least;
        mValue = GetValue() - mAddValue;
    }
}
