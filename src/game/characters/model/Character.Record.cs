/*
 * Writes a character into a JSON record that Deserialize can read back, so keys and formats must
 * change on both sides together. Serialize puts down the prototypes, then state, statistics,
 * items, conditions, effects and looks, with the small Write helpers leaving out empty or default
 * values. Leaving a value out is right only where the reader ends up with the same one without it.
 */
using JSon;

namespace Zelk;

public sealed partial class Character
{
    public override void Serialize(JNode node)
    {
        SerializeProto(node, nameof(Character));
        if (CharProto != null)
            node["character"] = CharProto.Name;
        WriteState(node);
        // Only a person with StoreStats has statistics of its own; for the others the name is
        // enough to find them again.
        if (CharProto != null && CharProto.StoreStats)
        {
            var stats = new JObject();
            CharProto.Stats.Serialize(stats);
            node["stats"] = stats;
        }
        WriteItems(node);
        var conditions = new JObject();
        // The conditions share one object, whereas each effect below gets a record of its own in
        // an array.
        foreach (var condition in Conditions)
            condition.Serialize(conditions);
        node["conditions"] = conditions;
        var effects = new JArray();
        foreach (var effect in Effects)
        {
            var record = new JObject();
            effect.Serialize(record);
            effects.Add(record);
        }
        node["effects"] = effects;
        WriteName(node, "skin", _skin);
        WriteName(node, "beard", _beard);
        WriteName(node, "hair", _hair);
        WriteName(node, "hairColor", _hairColor);
        // Uses the field, because the results property would create an empty object just to save
        // it.
        _results?.Serialize(node);
        base.Serialize(node);
    }

    void WriteState(JNode node)
    {
        if (_inBattle)
            node["inBattle"].AsBool = true;
        if (DeadAnim != "Die")
            node["deadAnim"] = DeadAnim;
        WriteName(node, "caps", Caps.Value);
        node["damage"].AsInt = ReceivedDamage.Value;
        // Written even at 0, since a missing "ap" is read as full action points.
        node["ap"].AsInt = AP;
        node["bonusTurn"].AsBool = BonusTurn;
        // Written always: a new character starts at 100, so a 0 left out would come back as 100.
        node["relationship"].AsInt = _relationship;
        if (fraction.Length > 0)
            node["fraction"] = fraction;
        if (boneState.Length > 0)
            node["boneState"] = boneState;
        if (battleTargets.Count > 0)
        {
            var targets = new JArray();
            foreach (var target in battleTargets)
                targets.Add(new JData(target));
            node["battleTargets"] = targets;
        }
        WriteCount(node, "damageFromPlayer", DamageFromPlayer);
        WriteCount(node, "attacksFromPlayer", AttacksFromPlayer);
        WriteCount(node, "saveAP", SaveAP);
        WriteCount(node, "panicLeft", PanicLeft);
        WriteCount(node, "stunLeft", StunLeft);
        if (BlindLeft.Value > 0)
            node["blindLeft"].AsGameTime = BlindLeft.Value;
        if (InDead)
            node["inDead"].AsBool = true;
        // The reader looks at this key only when "inDead" is present, hence the same condition
        // here.
        if (InDead && SecialDeadMode)
            node["specialDeadMode"].AsBool = true;
        WriteCount(node, "hotPursuit", HotPursuit);
        // This is the mode of the bare hands; shotMode reads a held weapon's mode from the weapon
        // itself.
        node["shotMode"].AsInt = (int)unarmedShotMode;
    }

    void WriteItems(JNode node)
    {
        var inventory = new JArray();
        Inventory.Serialize(inventory);
        node["inventory"] = inventory;
        node["mainItemIndex"].AsInt = MainItemIndex;
        WriteItem(node, "item1", MainItem[0]);
        WriteItem(node, "item2", MainItem[1]);
        WriteItem(node, "rucksack", Rucksack);
        WriteItem(node, "cap", Cap);
        WriteItem(node, "armor", Armor);
        WriteItem(node, "head_mask", Mask);
    }

    static void WriteItem(JNode node, string key, Item? item)
    {
        if (item is not null)
            node[key] = Save(item);
    }

    /// <summary>
    /// Drops negative numbers as well as 0, so it suits only counters for which both mean nothing.
    /// </summary>
    static void WriteCount(JNode node, string key, int count)
    {
        if (count > 0)
            node[key].AsInt = count;
    }

    /// <summary>
    /// Stores the member's name, which survives a renumbering of the enum but not a renaming.
    /// </summary>
    static void WriteName<T>(JNode node, string key, T value) where T : struct, Enum
    {
        if (!EqualityComparer<T>.Default.Equals(value, default))
            node[key] = value.ToString();
    }
}
