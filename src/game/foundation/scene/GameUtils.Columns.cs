namespace Zelk;

public static partial class GameUtils
{
    /// <summary>Links two lists of controls as columns side by side. Up and down begin anew at their ends. For add-ons: here a gamepad finds its way by itself.</summary>
    public static void UINavigationListToList(IReadOnlyList<Selectable> left, IReadOnlyList<Selectable> right)
    {
        for (var i = 0; i < left.Count; i++)
        {
            LinkUpright(left, i);
            left[i].Left = null;
            if (i < right.Count)
                left[i].Right = right[i];
        }
        for (var i = 0; i < right.Count; i++)
        {
            LinkUpright(right, i);
            right[i].Right = null;
            if (i < left.Count)
                right[i].Left = left[i];
        }
    }

    static void LinkUpright(IReadOnlyList<Selectable> column, int i)
    {
        column[i].OnlyLinks = true;
        column[i].Up = column[(i + column.Count - 1) % column.Count];
        column[i].Down = column[(i + 1) % column.Count];
    }
}
