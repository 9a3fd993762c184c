namespace Zelk;

/// <summary>Asks the players of newer phones to let the game use their storage, and explains why it must.</summary>
public sealed class RuntimePermissionChecker : Component
{
    const string FIRST_CHECK_PREFERENCE_KEY = "IS_FIRST_CHECK";
    const string Storage = "android.permission.READ_EXTERNAL_STORAGE";

    /// <summary>Up to here the shop asks before the game is installed.</summary>
    const int LastWithoutQuestions = 22;

    PermissionDialog _permissionRequestWindow = null!;

    [NonSerialized]
    OnPermissionGranted? _onPermissionGranted;

    [NonSerialized]
    bool _isActive;

    /// <summary>The player is in a window of the system, whose answer shows when the game has the focus again.</summary>
    [NonSerialized]
    bool _waitForDeviceSettingsResponse;

    public delegate void OnPermissionGranted();

    public static bool IsFirstCheck => Preferences.GetInt(FIRST_CHECK_PREFERENCE_KEY) == 0;

    /// <summary>Calls back once the game may use the storage. Further calls meanwhile change nothing.</summary>
    public void CheckPermissions(OnPermissionGranted onPermissionGranted)
    {
        if (_isActive)
            return;
        (_onPermissionGranted, _isActive) = (onPermissionGranted, true);
        if (Machine.ApiLevel > LastWithoutQuestions)
            HandlePermissionState(IsFirstCheck);
        else
            onPermissionGranted();
    }

    protected override void OnFocus(bool focused)
    {
        if (_waitForDeviceSettingsResponse)
            HandlePermissionState(IsFirstCheck);
    }

    void HandlePermissionState(bool firstRequest)
    {
        var (granted, explains) = (Machine.HasPermission(Storage), Machine.Phone is { WantsReason: true });
        Log.Info($"Handle Request State {granted} + {explains}");
        if (granted)
        {
            _onPermissionGranted?.Invoke();
            return;
        }
        var lang = Application.Language;
        var asks = firstRequest || explains;
        _permissionRequestWindow
            .SetMessage((firstRequest ? DeviceTexts.AskForStorage : explains ? DeviceTexts.ExplainStorage : DeviceTexts.StorageDenied).In(lang))
            .SetRightButton((asks ? DeviceTexts.Allow : DeviceTexts.Settings).In(lang), asks ? DoPermissionRequest : ShowSettingsAndWait)
            .SetLeftButton(DeviceTexts.Close.In(lang), Application.Quit)
            .Show();
    }

    void DoPermissionRequest()
    {
        _waitForDeviceSettingsResponse = true;
        Preferences.Set(FIRST_CHECK_PREFERENCE_KEY, 1);
        Preferences.Flush();
        Machine.Phone?.AskPermission(Storage);
    }

    void ShowSettingsAndWait()
    {
        _waitForDeviceSettingsResponse = true;
        Machine.Phone?.OpenSettings();
    }
}
