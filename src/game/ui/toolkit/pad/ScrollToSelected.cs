namespace Zelk;

/// <summary>Brings the row around a selected control to the top of the list. For add-ons with rows that are to be seen whole; <see cref="ScrollBarSelection"/> shows the control alone.</summary>
public sealed class ScrollToSelected : Component
{
    public void OnSelected(UiEvent e)
    {
        var (control, list) = (e.Selected, Get<ScrollView>());
        if (control == null || control.Parent == null || list == null)
            return;
        if (control.Parent.Get<RectNode>().Exists(out var row))
            list.BringToTop(row);
    }
}
