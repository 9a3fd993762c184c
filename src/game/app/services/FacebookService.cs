/*
 * Init starts Online, and its answer in InitCallback decides whether anything follows: an
 * "activated" event, then a search for a deep link and for a referrer. SendEvent goes to Online
 * alone, while the game's analytics pass an event to Online and to their own listeners as well.
 */
namespace Zelk.Services;

/// <summary>Tells a social network what happens in the game, where there is one. A desktop has none.</summary>
public sealed class FacebookService : Component
{
    const string PreviousRefKey = "PreviousRefKey";

    public static void Login() => Online.SignIn(signedIn =>
    {
        if (!signedIn)
            Log.Detail("User cancelled login");
    });

    public void Init() => Online.Initialize(InitCallback);

    public void SendEvent(string name, IReadOnlyDictionary<string, object> values)
    {
        if (Online.IsInitialized)
            Online.SendEvent(name, values);
    }

    void InitCallback(bool isThere)
    {
        if (!isThere)
        {
            Log.Detail("There is no social network here.");
            return;
        }
        SendEvent("activated", new Dictionary<string, object>());
        CheckLink();
    }

    void CheckLink()
    {
        Online.FindLink(DeepLinkCallback);
        Online.FindReferrer(ReportReferrer);
    }

    static void DeepLinkCallback(string url, string referrer, string target)
    {
        // An empty url ends it here, and no "fb" event is sent.
        if (url.Length == 0)
            return;
        // One link gives three "fb" events, and an empty referrer or target is sent too.
        foreach (var (key, value) in new[] { ("url", url), ("ref", referrer), ("targetUrl", target) })
            Game.World.analytics.CustomEvent("fb", key, value);
    }

    /// <summary>Each one counts once, over all runs.</summary>
    void ReportReferrer(string referrer)
    {
        // IsNew stores the referrer as it answers, and compares it with the last one only: of A,
        // A, B, A it lets the first, third and fourth pass.
        if (!ReffererService.IsNew(PreviousRefKey, referrer))
            return;
        SendEvent("purchase", new Dictionary<string, object> { ["amount"] = 1, ["currency"] = "EUR", ["utm"] = referrer });
        Game.World.analytics.CustomEvent("refferer", "utm", referrer);
        SendEvent("Purchase", new Dictionary<string, object> { ["EUR"] = 1 });
        SendEvent("InstallRefferer", new Dictionary<string, object> { ["utm"] = referrer });
    }
}
