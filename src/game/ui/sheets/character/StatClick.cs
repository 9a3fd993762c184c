namespace Zelk;

/// <summary>Whoever plays with a gamepad reads the hint of the row that is selected.</summary>
public sealed class StatClick : Component
{
    const int Nobody = -1;

    [NonSerialized]
    int explained = Nobody;

    public void PlayClickSound()
    {
        var hud = Game.World.HUD;
        hud.PlayUISound(hud.GetButtonSound(1).m_AudioDown);
    }

    protected override void OnStep()
    {
        var wanted = Ui.ShowsSelection && ReferenceEquals(Ui.Selected, SceneObject) ? CharacterSelectorHUD.GetCharacterIndex() : Nobody;
        if (wanted == explained)
            return;
        explained = wanted;
        var row = SceneObject.Parent;
        // From one button of a row to the other the hint stays.
        if (row == null || (wanted == Nobody && Ui.Selected.Exists(out var selected) && selected.IsBelow(row)))
            return;
        var (perk, value) = (row.Get<PerkHUD>(), row.Get<ValueRowHUD>());
        if (perk != null)
            Explain(wanted, perk.ShowInfo, perk.HideInfo);
        if (value != null)
            Explain(wanted, value.ShowInfo, value.HideInfo);
    }

    static void Explain(int who, Action show, Action hide)
    {
        if (who == Nobody)
            hide();
        else
            show();
    }
}
