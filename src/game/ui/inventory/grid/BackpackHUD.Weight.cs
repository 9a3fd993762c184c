namespace Zelk;

public partial class BackpackHUD
{
    /// <summary>Carried and allowed, in kilograms.</summary>
    public Label? WeightText;

    public string WeightLocalization = "playerinfo.pocket_weight_left";

    /// <summary>The party's tabs show weights too.</summary>
    TeammateTabsBaseHUD? _teammateTabsBaseHUD;

    /// <summary>Grams that are shown in place of what the party member can carry.</summary>
    [NonSerialized]
    int _forceMaxW = -1;

    [NonSerialized]
    Routine? _weightUpdate;

    [NonSerialized]
    Routine? _tabsUpdate;

    public void SetMaxWeight(int w)
    {
        _forceMaxW = w;
        WeightLocalization = w <= 0 ? "playerinfo.pocket_weight_right" : "playerinfo.pocket_weight_left";
    }

    /// <summary>The line follows with the next frame, once for all changes of this one.</summary>
    public void InvalidateWeight(bool immediate)
    {
        if (_teammateTabsBaseHUD != null && _tabsUpdate is null or { Ended: true })
            _tabsUpdate = StartRoutine(WriteTabs());
        if (WeightText == null)
            return;
        if (immediate)
            StartRoutine(WriteWeight());
        else if (_weightUpdate is null or { Ended: true })
            _weightUpdate = StartRoutine(WriteWeight());
    }

    IEnumerator<Wait> WriteWeight()
    {
        yield return Wait.NextFrame;
        var member = CharacterSelectorHUD.GetCurrent().Character;
        var carried = Location == InventorySlot.LocationType.Backpack ? member.TotalWeight : 0;
        var limit = _forceMaxW > 0 ? _forceMaxW : member.Stats.CarryWeight;
        WeightText!.Text = Game.Format(Localization.Localize(WeightLocalization), Game.GramsToKg(carried), Game.GramsToKg(limit));
        _weightUpdate = null;
    }

    IEnumerator<Wait> WriteTabs()
    {
        yield return Wait.NextFrame;
        _teammateTabsBaseHUD!.UpdateTeammatesHuds();
    }

    void StopWeightUpdate()
    {
        _weightUpdate?.Stop();
        _weightUpdate = null;
    }
}
