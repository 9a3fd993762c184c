/*
 * Keeps a label filled with the localized text of its key. The setters store their values and call
 * Apply, as enabling and UpdateText do. Apply builds the text afresh in a fixed order: key values
 * into the key, localization, replacements, text values, bold tags out for Chinese, and letter
 * case last. Without a label nothing is shown, but the values stay for the next Apply.
 */
using System.Globalization;

namespace Zelk;

public enum LocModification
{
    None,
    Capitalize,
    ToLower,
    ToUpper,

    /// <summary>A capital to begin with, and the rest as it is.</summary>
    Sentence,
}

/// <summary>Shows a text whose key and places are filled in by the screen around it.</summary>
public sealed class LocText : Component, ILocalizedText
{
    Label? _text = null;
    Label? _textMeshPro = null;
    string _key = "";
    LocModification _modification = LocModification.None;
    List<ReplacePair> _replaces = [];

    [NonSerialized]
    object?[] _keyValues = [];

    [NonSerialized]
    object?[] _textValues = [];

    Label? Widget => _text != null ? _text : _textMeshPro;

    public string GetText() => Widget.Exists(out var label) ? label.Text : "";

    /// <summary>A text to replace wherever it stands, before the values are filled in.</summary>
    public void AddReplace(string key, string val)
    {
        // ReplacePair is a class, so the entry in the list is changed in place and keeps its turn
        // in the order.
        if (_replaces.Find(x => x.Key == key) is { } known)
            known.Value = val;
        else
            _replaces.Add(new ReplacePair { Key = key, Value = val });
        Apply();
    }

    public void SetKeyValues(params object?[] values)
    {
        _keyValues = values;
        Apply();
    }

    public void SetTextValues(params object?[] values)
    {
        _textValues = values;
        Apply();
    }

    public void UpdateText() => Apply();

    protected override void OnEnable() => Apply();

    void Apply()
    {
        var label = Widget;
        if (label == null)
            return;
        var text = Localization.Localize(Format(_key, _keyValues));
        // An empty key is passed over, because string.Replace throws on it.
        foreach (var pair in _replaces)
            if (pair.Key.Length > 0)
                text = text.Replace(pair.Key, pair.Value, StringComparison.Ordinal);
        text = Format(text, _textValues);
        if (ChineseText.Is)
            text = ChineseText.Plain(text, label);
        // Modify cuts off the first character, which an empty text does not have.
        label.Text = text.Length == 0 ? text : Modify(text);
    }

    /// <summary>
    /// From "new GAME" Capitalize makes "New game" and Sentence makes "New GAME".
    /// </summary>
    string Modify(string text) => _modification switch
    {
        LocModification.Capitalize => text[..1].ToUpperInvariant() + text[1..].ToLowerInvariant(),
        LocModification.ToLower => text.ToLowerInvariant(),
        LocModification.ToUpper => text.ToUpperInvariant(),
        LocModification.Sentence => text[..1].ToUpperInvariant() + text[1..],
        _ => text,
    };

    static string Format(string text, object?[] values)
    {
        if (!text.Contains('{') && !text.Contains('}'))
            return text;
        try
        {
            return string.Format(CultureInfo.InvariantCulture, text, values);
        }
        catch (FormatException)
        {
            // A place without a value, such as {0} before any values are set, makes string.Format
            // throw; the text is then shown with the place unfilled.
            return text;
        }
    }

    public sealed class ReplacePair
    {
        public string Key = "";
        public string Value = "";
    }
}
