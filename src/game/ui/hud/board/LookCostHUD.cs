namespace Zelk;

/// <summary>Tells in a battle what a look into a bag, a crate or a body takes of the turn.</summary>
public sealed class LookCostHUD : Component, ILocalizedText
{
    SceneObject _view = null!;
    Label _text = null!;

    /// <summary>Names the number. Without it the cost stands there as that of a weapon does.</summary>
    string _key = "";

    [NonSerialized]
    bool shown;

    void ILocalizedText.UpdateText() => shown = false;

    protected override void OnStep()
    {
        var inBattle = Game.World.battle.InBattle;
        if (inBattle && !shown)
            _text.Text = _key.Length == 0 ? BoardHUD.GetApCostText(InventoryHUD.Cost) : Game.Format(Localization.Localize(_key), InventoryHUD.Cost);
        shown = inBattle;
        if (_view.Active != inBattle)
            _view.SetActive(inBattle);
    }
}
