namespace Zelk.Engine;

/// <summary>How a stretch of text looks. No colour of its own means the label's; the spread is room between letters, in parts of the size.</summary>
public readonly record struct TextStyle(float Size, bool Bold, bool Italic, Color? Color = null, float Spread = 0);

/// <summary>A character to show, where it stands in the source text, and its style.</summary>
public readonly record struct StyledCharacter(int Code, int Source, int Style, bool Struck);
