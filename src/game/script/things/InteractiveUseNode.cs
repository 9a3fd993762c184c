namespace Zelk;

public sealed class InteractiveUseNode() : InteractiveChoiceNode(ContextMenuHUD.MenuType.Use);
