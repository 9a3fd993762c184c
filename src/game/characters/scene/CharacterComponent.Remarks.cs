namespace Zelk;

public sealed partial class CharacterComponent
{
    const int GivewayWords = 5;

    /// <summary>Says a text of the given key.</summary>
    internal void Remark(string key) => Game.World.HUD.Whoop(Localization.Localize(key), GetWhoopPosition, SceneObject, PlayerHUD.DefaultWhoopColor, null);

    /// <summary>Players who want no texts over heads hear it said.</summary>
    internal void PopupOrRemark(string popup, string remark)
    {
        if (GameSettings.ShowWhoopPopup)
            WhoopPopup(Localization.Localize(popup), PlayerHUD.DefaultWhoopColor, 0, 1);
        else
            Remark(remark);
    }

    /// <summary>What a member of the party says when it is shoved aside; most have nothing to say.</summary>
    public void WhoopGiveway(CharacterComponent cc)
    {
        var key = $"giveway.{cc.Name}.{Rand.Range(0, GivewayWords)}";
        if (Localization.HasKey(key))
            Game.World.HUD.Whoop(Localization.Localize(key), GetWhoopPosition, cc.SceneObject, PlayerHUD.DefaultWhoopColor, null);
    }

    internal void TellBroken()
    {
        if (IsPlayer)
            Game.World.Msg(true, "notification.battle.bladebroken");
        PopupOrRemark("popups.broken", "notification.battle.bladebroken_whoop");
    }
}
