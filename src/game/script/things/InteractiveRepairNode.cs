namespace Zelk;

public sealed class InteractiveRepairNode() : InteractiveChoiceNode(ContextMenuHUD.MenuType.Repair);
