namespace Zelk;

/// <summary>Brings the row of a selected control to the top of the list.</summary>
public sealed class ScrollToSelected : Component
{
    public void OnSelected(UiEvent e)
    {
        var (control, list) = (e.Selected, Get<ScrollView>());
        if (control == null || control.Parent == null || list == null)
            return;
        if (control.Parent.Get<RectNode>() is var row && row != null)
            list.BringToTop(row);
    }
}
