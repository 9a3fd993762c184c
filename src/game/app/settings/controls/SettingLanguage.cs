/*
 * The arrows only move an index and show that language's name; Apply switches the game over,
 * stores the language and then refreshes texts, world and minimap. OnEnable starts again from the
 * stored language, so a choice not applied is dropped.
 */
namespace Zelk;

/// <summary>The arrows choose a language; <see cref="Apply"/> has the whole game speak it.</summary>
public sealed class SettingLanguage : SettingControl
{
    const string Key = "Language";

    static readonly List<string> _langs = ["en", "ru"];

    Label _langText = null!;
    SceneObject? _minimapPanel;

    [NonSerialized]
    int _index;

    public void ChangeLanguageL() => Choose(_index - 1);

    public void ChangeLanguageR() => Choose(_index + 1);

    public override void Apply()
    {
        if (_langs[_index] == Localization.Language)
            return;
        Localization.Setup(_langs[_index], true);
        Save();
        // Runs after Setup, so the texts look up the new language; hidden ones are included, or
        // they would reappear in the old one.
        foreach (var text in App.Current.Scene.FindAll<ILocalizedText>(inactiveToo: true))
            text.UpdateText();
        Game.World.OnChangeLanguage();
        Dirty();
        if (_minimapPanel == null)
            return;
        _minimapPanel.SetActive(false);
        _minimapPanel.SetActive(true);
    }

    public override void Save() => Preferences.Set(Key, Localization.Language);

    protected override void OnEnable()
    {
        var language = Preferences.GetText(Key, Localization.Language);
        // An unlisted language gives -1, which becomes 0, "en".
        _index = Math.Max(_langs.IndexOf(language), 0);
        Show(language);
    }

    void Choose(int index)
    {
        // Adding the count keeps the remainder from going negative: left from 0 gives (-1 + 2) % 2
        // = 1, "ru".
        _index = (index + _langs.Count) % _langs.Count;
        Show(_langs[_index]);
    }

    void Show(string language) => _langText.Text = Localization.Localize("settings.language." + language);
}
