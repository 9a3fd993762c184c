namespace Zelk;

/// <summary>Whoever plays with a gamepad reads the hint of what is selected, or of the row around it.</summary>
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
        var row = Get<IExplained>() is null ? SceneObject.Parent : SceneObject;
        // From one button of a row to the other the hint stays.
        if (row == null || (wanted == Nobody && Ui.Selected.Exists(out var selected) && selected.IsBelow(row)))
            return;
        if (row.Get<IExplained>() is not { } about)
            return;
        if (wanted == Nobody)
            about.HideInfo();
        else
            about.ShowInfo();
    }
}
