namespace Zelk;

/// <summary>How much the picture may cost, on a slider. A silent one chooses for the device and shows nothing.</summary>
public sealed partial class SettingQualityMobile : SettingControl
{
    const string PREFS_NAME = "GraphicsQuality3";
    const int DEFAULT_QUALITY = 0;
    const int LOW_QUALITY = 0;
    const int MIDDLE_QUALITY = 2;
    const int NO_VALUE = -1;
    const int LOW_QUALITY_MEMORY = 1800;
    const int MIDDLE_QUALITY_MEMORY = 2200;

    static bool _isFirstRun = true;
    static bool _isLowQuality;
    static bool _isMiddleQuality;

    InitKind _initKind;
    Label? _valueText;
    Label? _graphicsDeviceName;
    Slider? _graphicsSlider;

    // The marks under the slider, for as many levels as the device has memory for.
    SceneObject? _scale;
    SceneObject? _scaleLow;
    SceneObject? _scaleMiddle;

    [NonSerialized]
    int _sValue;

    [NonSerialized]
    string[] _textList = [];

    /// <summary>Apply even a level that the picture already has.</summary>
    [NonSerialized]
    bool _isForce;

    public enum InitKind
    {
        Normal,
        Silent,
    }

    /// <summary>The level was changed by somebody who looks at the picture.</summary>
    public static event Action onSettingsChanged = () => { };

    public void Init() => UpdateData(_sValue);

    public override void Load()
    {
        // Where nobody has chosen yet, the picture stays as it is.
        _sValue = Preferences.GetInt(PREFS_NAME, Screen.Quality);
        UpdateData(_sValue);
    }

    public void UpdateData(int level)
    {
        if (_initKind == InitKind.Silent)
        {
            _isForce = true;
            var stored = Preferences.GetInt(PREFS_NAME, NO_VALUE);
            if (stored != NO_VALUE)
                _sValue = Maths.Clamp(stored, 0, _lods.Length - 1);
            AutoQuality(shouldSetValue: stored == NO_VALUE);
            Save();
        }
        else
        {
            FillTexts();
            if (_graphicsSlider != null)
                _graphicsSlider.SetSilently(level);
            _isForce = _isFirstRun;
            Apply();
            ApplyAll();
        }
        _isFirstRun = _isForce = false;
    }

    /// <summary>Shows what the slider means; the picture follows with <see cref="ApplyAll"/>.</summary>
    public override void Apply()
    {
        if (_graphicsSlider != null)
            _sValue = (int)Maths.Clamp(_graphicsSlider.Value, 0, _graphicsSlider.Max);
        var unnamed = _valueText != null && _valueText.Text.Length == 0;
        if (_valueText != null && _textList.Length > 0)
            _valueText.Text = _textList[Maths.Clamp(_sValue, 0, _textList.Length - 1)];
        if (Screen.Quality != _sValue || unnamed)
            Dirty();
    }

    public void ApplyAll()
    {
        if (SetSettings(_sValue, _isLowQuality, _isForce, _initKind))
            Dirty();
    }

    public override void Save()
    {
        ApplyAll();
        Preferences.Set(PREFS_NAME, _sValue);
    }

    protected override void OnCreate()
    {
        if (_graphicsSlider != null)
            _graphicsSlider.OnChanged.Add(_ => Choose(), this);
        if (_initKind != InitKind.Normal)
            return;
        if (_valueText != null)
            _valueText.Text = "";
        if (_graphicsDeviceName != null)
            _graphicsDeviceName.Text = Machine.GraphicsProcessor;
    }

    protected override void OnEnable()
    {
        if (_graphicsSlider != null)
        {
            _graphicsSlider.Max = _isLowQuality ? 2 : _isMiddleQuality ? 4 : 5;
            Show(_scaleLow, _isLowQuality);
            Show(_scaleMiddle, _isMiddleQuality);
            Show(_scale, !_isLowQuality && !_isMiddleQuality);
        }
        Load();
    }

    static void Show(SceneObject? scale, bool shown)
    {
        if (scale != null)
            scale.SetActive(shown);
    }

    void Choose()
    {
        Apply();
        ApplyAll();
    }

    void FillTexts() =>
        _textList = [.. ((string[])["fastest", "fast", "simple", "good", "beautiful", "fantastic"]).Select(x => Localization.Localize("settings.quality." + x))];
}
