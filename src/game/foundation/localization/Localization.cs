using System.Diagnostics;
using System.Globalization;
using Zelk.Engine;

namespace Zelk;

/// <summary>
/// Turns dotted keys into the texts of the current language. What is missing shows as its key in lower case.
/// </summary>
public sealed partial class Localization
{
    public const string TagBeginBold = "<b>";
    public const string TagEndBold = "</b>";

    const string Folder = "Localization/";
    const string Complete = "en";
    const string LanguagePreference = "Language";

    // Looked up from the last database to the first; none before the first set-up.
    static List<StringDataBase>? _texts;
    static List<StringDataBase>? _textsOverride;
    static List<StringDataBase>? _strings;
    static string _lang = "";
    static bool _enableOverride;
    static CultureInfo? _cultureInfo;

    /// <summary>Where single JSON tables are looked for before the game's own.</summary>
    public static string CustomDirectory { get; set; } = "";

    public static string Language => _lang;

    /// <summary>How dates and numbers are written for the player.</summary>
    public static CultureInfo? CultureInfo
    {
        get => _cultureInfo;
        set => _cultureInfo = value;
    }

    /// <summary>Loads a language; the empty one means the player's. Without replacing, the first call decides.</summary>
    public static void Setup(string lang, bool replace)
    {
        if (!replace && _strings is not null)
            return;
        _lang = lang.Length > 0 ? lang : GetDetectLanguage();
        // What is named after the language, such as the page of keys, is there in English, too.
        if (!HasTexts(_lang) && HasTexts(Complete))
            _lang = Complete;
        (_strings, _texts, _textsOverride) = ([], [], []);
        Forget();
        _cultureInfo = CultureInfo.GetCultureInfo(_lang == "ru" ? "ru-RU" : "en-US");
        var started = Stopwatch.GetTimestamp();
        try
        {
            LoadTable();
        }
        catch (Exception e) when (e is InvalidDataException or FormatException)
        {
            Log.Error($"The texts of the language '{_lang}' could not be read: {e.Message}");
        }
        Log.Detail($"LoadDB: {(long)Stopwatch.GetElapsedTime(started).TotalMilliseconds}");
    }

    /// <summary>The language that the player has chosen, else the machine's, as far as there are texts for it.</summary>
    public static string GetDetectLanguage()
    {
        if (Preferences.Has(LanguagePreference))
            return Preferences.GetText(LanguagePreference);
        return Application.Language switch
        {
            "zh" => "zh",
            "fr" => "fr",
            "it" => "it",
            "ru" or "be" or "uk" or "ja" => "ru",
            "es" => "es",
            _ => "en",
        };
    }

    public static string GetSupportVoiceLanguage() => GetDetectLanguage() switch
    {
        "zh" or "jp" or "es" or "fr" => "en",
        "pl" => "ru",
        var other => other,
    };

    public static string GetAnswerPointSeparator() => _lang == "zh" ? "。" : ". ";

    /// <summary>Lets the alternative dialog texts take precedence.</summary>
    public static void EnableOverride(bool enable)
    {
        if (_enableOverride == enable)
            return;
        _enableOverride = enable;
        Translated.Clear();
    }

    public static void LoadStrings(string part) => LoadPart(part, ref _strings);

    public static void LoadTexts(string part) => LoadPart(part, ref _texts);

    public static void LoadTextsOverride(string part) => LoadPart(part, ref _textsOverride);

    static bool HasTexts(string language) =>
        ResourceManager.Has<TextAsset>(Folder + language, ResourceManager.EXT_SCRIPT) || TextSources.Has(language);

    static void LoadTable()
    {
        var asset = ResourceManager.Load<TextAsset>(Folder + _lang, ResourceManager.EXT_SCRIPT);
        var packed = asset == null ? TextSources.Pack(_lang) : asset.Bytes;
        if (packed is null || PackedTable.Read(packed) is not { } table)
            return;
        _strings!.Add(table.Strings);
        _texts!.Add(table.Texts);
        _textsOverride!.Add(table.TextsOverride);
    }

    static void LoadPart(string part, ref List<StringDataBase>? databases)
    {
        var name = part + _lang;
        var file = CustomDirectory + "/" + name + ".json";
        var asset = CustomDirectory.Length > 0 && File.Exists(file)
            ? new TextAsset(File.ReadAllBytes(file))
            : ResourceManager.Load<TextAsset>(Folder + name, ResourceManager.EXT_SCRIPT);
        if (asset == null)
        {
            Log.Error($"[JSon error] The file cannot be found:{Folder}{name}");
            return;
        }
        (databases ??= []).Add(new TableBuilder().Build(asset.Text));
        Forget();
    }
}
