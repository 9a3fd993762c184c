namespace Zelk;

/// <summary>Goes on when the player used a thing.</summary>
public sealed class InteractiveUseNode() : InteractiveChoiceNode(ContextMenuHUD.MenuType.Use);
