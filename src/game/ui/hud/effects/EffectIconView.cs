using System.Globalization;
using System.Text;
using static Zelk.Modifier;

namespace Zelk;

/// <summary>An icon for something that acts on a character, with a note about it.</summary>
public sealed class EffectIconView : Component
{
    Picture _image = null!;
    LocText? _text;
    LocText? _header;
    LocText? _description;
    LocText? _modifications;

    /// <summary>Divides the changes of statistics from the rest of the note.</summary>
    SceneObject? _modsSepar;

    [NonSerialized]
    string _headerText = "";

    [field: NonSerialized]
    public Action? HintShow { get; set; }

    [field: NonSerialized]
    public Action? HintHide { get; set; }

    public void SetText(string text) => Write(_text, text);

    public void SetDescription(string text) => Write(_description, text);

    public void SetHeader(string text)
    {
        _headerText = text;
        Write(_header, text);
    }

    public string GetHeader() => _headerText;

    public void SetSprite(Sprite? sprite) => _image.SetSprite(sprite);

    /// <summary>Lists what changes, one quantity a line.</summary>
    public void SetModifications(Modifiers mods)
    {
        var lines = new StringBuilder();
        for (var i = 0; _modifications != null && i < (int)ModifyType.MAX; i++)
            if (mods[i] is not 0 and var change)
                lines.Append(Localization.Localize(LocalizationBindings.GetModifierKey((ModifyType)i)))
                    .Append(CultureInfo.InvariantCulture, $": {(change > 0 ? "+" : "")}{change}\n");
        Write(_modifications, lines.ToString());
        if (_modsSepar != null)
            _modsSepar.SetActive(lines.Length > 0);
    }

    /// <summary>The note opens or closes.</summary>
    public void HandleHint(bool visible) => (visible ? HintShow : HintHide)?.Invoke();

    static void Write(LocText? place, string text)
    {
        if (place != null)
            place.SetTextValues(text);
    }
}
