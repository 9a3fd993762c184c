namespace Zelk;

/// <summary>Goes on when the player chose to repair a thing.</summary>
public sealed class InteractiveRepairNode() : InteractiveChoiceNode(ContextMenuHUD.MenuType.Repair);
