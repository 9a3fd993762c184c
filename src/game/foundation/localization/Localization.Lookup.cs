namespace Zelk;

public sealed partial class Localization
{
    // Screens ask for the same few hundred texts again and again; keys made at run time must not pile up.
    const int MostRemembered = 8192;

    static readonly Dictionary<string, Answer> Localized = [];
    static readonly Dictionary<string, string> Translated = [];

    public static string Localize(string key) => LocalizeKey(key);

    /// <summary>The text of the first key, or of the second where the first has none.</summary>
    public static string LocalizeOrDefault(string key, string defKey)
    {
        Setup("", false);
        return LocalizeKey(HasKey(key) ? key : defKey);
    }

    public static bool HasKey(string key) => _strings is not null && Find(key).Found;

    /// <summary>Texts that begin with "#" name a dialog text; all others stand for themselves.</summary>
    public static string Translate(string text)
    {
        if (text.Length == 0 || text[0] != '#')
            return text;
        if (Translated.TryGetValue(text, out var known))
            return known;
        if (Translated.Count >= MostRemembered)
            Translated.Clear();
        return Translated[text] = TranslateKey(text[1..]);
    }

    static string LocalizeKey(string key)
    {
        if (_strings is null)
            Setup("", false);
        return Find(key).Text;
    }

    static string TranslateKey(string key)
    {
        key = key.ToLowerInvariant();
        return (_enableOverride ? Search(_textsOverride, key) : null) ?? Search(_texts, key) ?? key;
    }

    static Answer Find(string key)
    {
        if (Localized.TryGetValue(key, out var known))
            return known;
        if (Localized.Count >= MostRemembered)
            Localized.Clear();
        var lower = key.ToLowerInvariant();
        var text = Search(_strings, lower);
        return Localized[key] = new Answer(text ?? lower, text is not null);
    }

    static string? Search(List<StringDataBase>? databases, string key)
    {
        for (var i = (databases?.Count ?? 0) - 1; i >= 0; i--)
            if (databases![i].Find(key) is { } text)
                return text;
        return null;
    }

    static void Forget()
    {
        Localized.Clear();
        Translated.Clear();
    }

    readonly record struct Answer(string Text, bool Found);
}
