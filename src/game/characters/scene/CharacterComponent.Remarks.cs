namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Says a text of the given key.</summary>
    void Remark(string key) => Game.World.HUD.Whoop(Localization.Localize(key), GetWhoopPosition, SceneObject, PlayerHUD.DefaultWhoopColor, null);

    /// <summary>Players who want no texts over heads hear it said.</summary>
    void PopupOrRemark(string popup, string remark)
    {
        if (GameSettings.ShowWhoopPopup)
            WhoopPopup(Localization.Localize(popup), PlayerHUD.DefaultWhoopColor, 0, 1);
        else
            Remark(remark);
    }

    void TellBroken()
    {
        if (IsPlayer)
            Game.World.Msg(true, "notification.battle.bladebroken");
        PopupOrRemark("popups.broken", "notification.battle.bladebroken_whoop");
    }
}
