namespace Zelk.Engine;

/// <summary>How a stretch of text looks. No colour of its own means the label's.</summary>
public readonly record struct TextStyle(float Size, bool Bold, bool Italic, Color? Color = null);

/// <summary>A character to show, where it stands in the source text, and its style.</summary>
public readonly record struct StyledCharacter(int Code, int Source, int Style, bool Struck);
