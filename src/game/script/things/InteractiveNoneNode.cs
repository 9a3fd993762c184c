namespace Zelk;

/// <summary>Goes on when the script of a thing runs without the player: once, when the level begins.</summary>
public sealed class InteractiveNoneNode() : InteractiveChoiceNode(ContextMenuHUD.MenuType.None);
