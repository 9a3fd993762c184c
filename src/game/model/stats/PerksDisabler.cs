namespace Zelk;

/// <summary>Stops all perk cards of a screen from reacting once the choice is made. For add-ons with such a choice; here perks can be given back until one sets out.</summary>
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
