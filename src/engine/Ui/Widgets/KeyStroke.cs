namespace Zelk.Engine;

/// <summary>A key that was pressed or repeated, or a character that was typed.</summary>
public readonly record struct KeyStroke(KeyCode Key, string Typed = "");
