/*
 * Adds a perk to the stats of a character's prototype, after an optional message worded for the
 * player or for a teammate.
 */
namespace Zelk;

/// <summary>Somebody gets a perk. One of many who are all alike can't change.</summary>
public sealed class CharacterAddPerkNode : FindObjectNode
{
    CharacterStats.Perk perk = CharacterStats.Perk.None;
    bool showMsg;

    public override void Start()
    {
        if (!TryGetCharacter(out var who))
            return;
        var proto = who.Character.CharProto;
        // The perk is stored in the prototype, so one that is missing or doesn't store stats ends
        // here, before any message could announce it.
        if (proto == null || !proto.StoreStats)
        {
            Log.Warning("SKIP CharacterAddPerkNode for " + objectName);
            return;
        }
        // Teammates get a text chosen by gender, with their localized name.
        if (showMsg && who.IsPlayer)
            Game.World.Msg(true, "notification.you.perk", PlayerPerkNode.NameOf(perk));
        else if (showMsg)
            Game.World.Msg(true, "notification.teammate.perk" + who.GetGenderPostID(), Localization.Localize($"character.{proto.Name}.full"), PlayerPerkNode.NameOf(perk));
        proto.Stats.PerksObservable.Add(perk);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Choice("perk", ref perk);
        keys.Flag("showMsg", ref showMsg);
    }
}
