namespace Zelk;

/// <summary>A key that stands for its text. Data files write it as one text.</summary>
public struct LocalizeString : ITextForm
{
    public string id;

    public readonly string Text => Localization.Localize(id ?? "");

    void ITextForm.ReadText(string text) => id = text;
}
