namespace Zelk;

/// <summary>Tells that the program's files are missing. There is no way on but to install it anew.</summary>
public sealed class ObbCheckerPopup : Component
{
    Label _text = null!;

    public static string GetDesc(string lang) => DeviceTexts.MissingFiles.In(lang);

    public void Show(bool shown)
    {
        _text.Text = GetDesc(Application.Language);
        SceneObject.SetActive(shown);
    }
}
