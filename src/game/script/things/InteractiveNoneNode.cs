namespace Zelk;

public sealed class InteractiveNoneNode() : InteractiveChoiceNode(ContextMenuHUD.MenuType.None);
