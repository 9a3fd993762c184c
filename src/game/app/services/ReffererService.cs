namespace Zelk.Services;

/// <summary>Counts who sent the player to the shop, where there is no social network to do it. It works where a scene binds it.</summary>
public sealed class ReffererService : Component
{
    const string PreviousRefKey = "_previous_refferer";

    public void Init() => Online.FindReferrer(referrer =>
    {
        if (IsNew(PreviousRefKey, referrer))
            Game.World.analytics.CustomEvent("refferer", "utm", referrer);
    });

    /// <summary>Remembers the referrer; false for nobody, and for the one that was reported last.</summary>
    internal static bool IsNew(string key, string referrer)
    {
        if (referrer.Length == 0 || Preferences.GetText(key) == referrer)
            return false;
        Preferences.Set(key, referrer);
        return true;
    }
}
