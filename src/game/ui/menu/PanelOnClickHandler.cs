namespace Zelk;

/// <summary>Runs what was asked for at the next click on its object, and then forgets it.</summary>
public sealed class PanelOnClickHandler : Component, IPointerClick
{
    [field: NonSerialized]
    public event Action? onPoninterClickAction;

    public void OnPointerClick(PointerEvent e)
    {
        var actions = onPoninterClickAction;
        onPoninterClickAction = null;
        actions?.Invoke();
    }

    /// <summary>Whoever waited for the click is gone.</summary>
    public void Forget() => onPoninterClickAction = null;
}
