namespace Zelk;

/// <summary>Bold strokes run together in Chinese characters, so Chinese texts are set without them.</summary>
static class ChineseText
{
    public static bool Is => Localization.Language == "zh";

    public static string Plain(string text, Label? label)
    {
        if (label != null && label.Bold)
            label.Bold = false;
        return text.Replace(Localization.TagBeginBold, "", StringComparison.Ordinal).Replace(Localization.TagEndBold, "", StringComparison.Ordinal);
    }
}
