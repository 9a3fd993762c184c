namespace Zelk;

/// <summary>Tells about an item, beside its cell.</summary>
public sealed class ItemInfoHUD : Component
{
    /// <param name="weight">Grams of one piece.</param>
    /// <param name="duration">Seconds; 0 until somebody hides it.</param>
    public void ShowInfo(Component obj, string caption, string text, int weight, int totalWeight, int offsetX, int offsetY, float duration)
    {
    }

    public void Show()
    {
    }

    public void Hide()
    {
    }

    /// <summary>Keeps it away meanwhile, whatever else is wanted.</summary>
    public void CanShow(bool show)
    {
    }

    public void ChangeWidth(bool changeWidth)
    {
    }

    public void ChangePosition()
    {
    }
}
