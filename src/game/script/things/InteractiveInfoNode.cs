namespace Zelk;

public sealed class InteractiveInfoNode() : InteractiveChoiceNode(ContextMenuHUD.MenuType.Info);
