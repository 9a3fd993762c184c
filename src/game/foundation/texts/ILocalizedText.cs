namespace Zelk;

/// <summary>Shows a text of the current language, and again when the player chooses another.</summary>
public interface ILocalizedText
{
    void UpdateText();
}
