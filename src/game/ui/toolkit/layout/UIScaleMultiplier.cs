namespace Zelk;

/// <summary>How large the player wants the interface, in steps from 0 to 6.</summary>
public static class UIScaleMultiplier
{
    public const string Key = "UIScaleMultiplier";

    /// <summary>Not read yet, or forced by a small screen.</summary>
    const int Small = -1;

    const int SmallWidth = 1000;
    const int LargeWidth = 2000;
    const int LargeStep = 4;

    static int _uiScaleMultiplier = Small;

    public static int GetScaleMultiplier()
    {
        if (_uiScaleMultiplier == Small)
            _uiScaleMultiplier = Preferences.GetInt(Key, Screen.Width < LargeWidth ? 0 : LargeStep);
        if (Screen.Width < SmallWidth)
            _uiScaleMultiplier = Small;
        return _uiScaleMultiplier;
    }

    public static void SetScaleMultiplier(int value) => _uiScaleMultiplier = value;
}
