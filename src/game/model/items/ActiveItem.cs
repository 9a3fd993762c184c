namespace Zelk;

/// <summary>An item that works while it is held.</summary>
public class ActiveItem : Item
{
    public virtual void UpdateActive(float delta)
    {
    }
}
