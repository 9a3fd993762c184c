namespace Zelk;

/// <summary>The most pictures a second, on a slider. A silent one chooses for the device and shows nothing.</summary>
public sealed class SettingFrameRate : SettingControl
{
    const string PREFS_NAME = "FPS_Prefs";
    const int DEFAULT_QUALITY = 0;
    const int LOW_QUALITY = 1;
    const int MIDDLE_QUALITY = 2;
    const int GOOD_QUALITY = 3;
    const int DEFAULT_FPS = 30;
    const int LOW_FPS = 60;
    const int MIDDLE_FPS = 90;
    const int GOOD_FPS = 120;
    const int NO_FPS = -1;
    const int LOW_QUALITY_MEMORY = 1800;
    const int MIDDLE_QUALITY_MEMORY = 2200;

    static bool _isLowQuality;
    static bool _isMiddleQuality;

    InitKind _initKind;
    Label? _valueText;
    Slider? _frameRateSlider;

    /// <summary>A position of the slider, 0 to 4.</summary>
    [NonSerialized]
    int _sValue;

    [NonSerialized]
    string[] _textList = [];

    public enum InitKind
    {
        Normal,
        Silent,
    }

    /// <summary>The position that is stored, else that of the rate which holds now.</summary>
    static int Stored => Preferences.GetInt(PREFS_NAME, DrawingLimits.FrameRate switch { <= 0 => 0, <= DEFAULT_FPS => 1, <= LOW_FPS => 2, <= MIDDLE_FPS => 3, _ => 4 });

    public static int GetFPS(int value) => value switch { 0 => NO_FPS, 1 => DEFAULT_FPS, 2 => LOW_FPS, 3 => MIDDLE_FPS, _ => GOOD_FPS };

    public override void Load()
    {
        _sValue = Stored;
        Init();
    }

    /// <summary>Position 0 counts as no choice: the next time the device decides.</summary>
    public void Init()
    {
        UpdateData(_sValue);
        if (Stored == 0)
            _initKind = InitKind.Silent;
    }

    public void UpdateData(int level)
    {
        if (_initKind == InitKind.Silent)
        {
            var stored = Preferences.GetInt(PREFS_NAME);
            if (stored != 0)
                _sValue = stored;
            AutoQuality(shouldSetValue: stored == 0);
            Save();
            _initKind = InitKind.Normal;
            return;
        }
        _textList = [.. ((string[])["unlim", "fastest", "simple", "good", "beautiful"]).Select(x => Localization.Localize("settings.fps." + x))];
        if (_frameRateSlider != null)
            _frameRateSlider.SetSilently(level);
        Apply();
        ApplyAll();
    }

    public override void Apply()
    {
        if (_frameRateSlider != null)
            _sValue = (int)Maths.Clamp(_frameRateSlider.Value, 0, _frameRateSlider.Max);
        if (_valueText != null && _textList.Length > 0)
            _valueText.Text = _textList[Maths.Clamp(_sValue, 0, _textList.Length - 1)];
        Dirty();
    }

    public void ApplyAll()
    {
        // The limit holds with vertical sync as well, so whoever has chosen that keeps it.
        if (Preferences.GetInt(SettingVSync.Key) == 0)
            Screen.VerticalSync = 0;
        DrawingLimits.FrameRate = GetFPS(_sValue);
        Dirty();
    }

    public override void Save()
    {
        ApplyAll();
        Preferences.Set(PREFS_NAME, _sValue);
    }

    /// <summary>Learns how small the device is. Whatever it is, one that nobody has set up begins at 30 pictures a second.</summary>
    public void AutoQuality(bool shouldSetValue)
    {
        (_isLowQuality, _isMiddleQuality) = DeviceMemory.Classify(LOW_QUALITY_MEMORY, MIDDLE_QUALITY_MEMORY);
        if (shouldSetValue)
            SetTierByQualityLevel(_isLowQuality ? LOW_QUALITY : _isMiddleQuality ? MIDDLE_QUALITY : DEFAULT_QUALITY, _isLowQuality);
    }

    public void SetTierByQualityLevel(int level, bool isLowQuality)
    {
        DrawingLimits.FrameRate = DEFAULT_FPS;
        if (_frameRateSlider != null)
            _frameRateSlider.SetSilently(LOW_QUALITY);
        _sValue = LOW_QUALITY;
    }

    protected override void OnCreate()
    {
        if (_frameRateSlider != null)
            _frameRateSlider.OnChanged.Add(_ => Choose(), this);
        if (_initKind == InitKind.Normal && _valueText != null)
            _valueText.Text = "";
    }

    protected override void OnEnable() => Load();

    void Choose()
    {
        Apply();
        ApplyAll();
    }
}
