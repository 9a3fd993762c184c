namespace Zelk;

/// <summary>Lit while a grid shows only some kinds of things, and this is one of them.</summary>
public sealed class KindToggle : Component
{
    BackpackHUD grid = null!;
    Inventory.SortMode mode;
    Toggle toggle = null!;

    protected override void OnStep()
    {
        if (toggle.IsOn != grid.HasFilter(Inventory.GetSortTypeName(mode)))
            toggle.SetSilently(!toggle.IsOn);
    }
}
