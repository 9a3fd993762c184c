using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>A past that a new player can have. There is one at most. For add-ons that make characters their own way; NewGameCreator has toggles for them.</summary>
public sealed class BundleHUD : Component
{
    public Bundle bundle;

    /// <summary>The player has this past now.</summary>
    [NonSerialized]
    public bool active;

    Label? description;
    Selectable? _button;

    [NonSerialized]
    bool? shown;

    public enum Bundle
    {
        None,
        Stalker,
        Ranger,
        Veteran,
        Spec,
        Op,
    }

    static ObservableSet<Perk> Perks => Game.World.PlayerCharacter!.Character.GetProtoStats()!.PerksObservable;

    public void OnClickBundle()
    {
        var perks = Perks;
        foreach (var perk in NewGameCreator.PastOf.Values)
            perks.Remove(perk);
        if (NewGameCreator.PastOf.TryGetValue(bundle, out var chosen))
            perks.Add(chosen);
        if (description != null)
            description.Text = Localization.Localize($"mainmenu.bundle_desc{(AvaProto.IsWoman(AvaProto.Find(Game.World.PlayerAva)) ? "_fm" : "")}.{bundle}");
    }

    protected override void OnEnable() => shown = null;

    protected override void OnStep()
    {
        if (Game.World.PlayerCharacter == null)
            return;
        var perks = Perks;
        active = NewGameCreator.PastOf.TryGetValue(bundle, out var past) ? perks.Contains(past) : !NewGameCreator.PastOf.Values.Any(perks.Contains);
        if (active == shown || _button == null)
            return;
        shown = active;
        PerkHUD.ShowChoice(_button, active);
    }
}
