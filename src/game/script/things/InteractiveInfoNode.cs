namespace Zelk;

/// <summary>Goes on when the player looked closer at a thing.</summary>
public sealed class InteractiveInfoNode() : InteractiveChoiceNode(ContextMenuHUD.MenuType.Info);
