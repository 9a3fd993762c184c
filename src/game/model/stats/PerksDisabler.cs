namespace Zelk;

/// <summary>Stops all perk cards of a screen from reacting once the choice is made.</summary>
public sealed class PerksDisabler : Component
{
    public List<Component> _perkViews = [];

    public void DisablePerks()
    {
        foreach (var view in _perkViews)
            if (view != null)
                view.Enabled = false;
    }
}
