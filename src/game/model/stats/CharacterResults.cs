/*
 * Tallies kills by victim, attacks by weapon and a row of counters indexed by Data. Callers add to
 * them during play, and CheckMoney picks the counter for a taken item. Serialize writes all three
 * tallies, and Deserialize replaces them rather than adding to them.
 */
using JSon;

namespace Zelk;

/// <summary>What a character has done in the game so far, for the statistics pages.</summary>
public sealed partial class CharacterResults
{
    OrderedDictionary<string, int> kills = [];
    /// <summary>
    /// Insertion order matters here: GetBestWeapon settles ties by it.
    /// </summary>
    OrderedDictionary<string, int> weapons = [];
    /// <summary>
    /// Saves hold these numbers by position alone, so a new counter belongs just before MAX; moving
    /// one would give old numbers another meaning.
    /// </summary>
    long[] data = new long[(int)Data.MAX];

    /// <summary>Killed, by the victims' kind.</summary>
    public IReadOnlyDictionary<string, int> Kills => kills;

    /// <summary>Attacks, by weapon.</summary>
    public IReadOnlyDictionary<string, int> Weapons => weapons;

    public long GetData(Data type) => data[(int)type];

    public void AddData(Data type, long value) => data[(int)type] += value;

    /// <summary>Keeps the largest value.</summary>
    public void AddDataMax(Data type, long value) => data[(int)type] = Math.Max(data[(int)type], value);

    /// <summary>
    /// A new weapon starts from 0 and goes to the end; a known one keeps its place.
    /// </summary>
    public void Attack(string proto, int value) => weapons[proto] = weapons.GetValueOrDefault(proto) + value;

    public void Kill(string proto, int value) => kills[proto] = kills.GetValueOrDefault(proto) + value;

    /// <summary>The weapon used most; of equals the one used last for the first time.</summary>
    public string? GetBestWeapon()
    {
        string? best = null;
        var most = int.MinValue;
        // With knife 3, pistol 5 and rifle 5, first used in that order, the rifle wins because an
        // equal count replaces the earlier one. No weapons at all give null.
        foreach (var (weapon, uses) in weapons)
            if (uses >= most)
                (best, most) = (weapon, uses);
        return best;
    }

    /// <summary>Counts a taken item as money, ammunition or goods.</summary>
    public void CheckMoney(Item item)
    {
        // The null check keeps an item without a prototype from passing as money while the money
        // prototype is null too.
        if (item.Prototype != null && item.Prototype == Game.World.m_MoneyProto)
            AddData(Data.CollectMoney, item.Count);
        else
            AddData(item is Ammo ? Data.CollectAmmo : Data.Items, item.Count);
    }

    public void CheckMoney(Inventory inventory)
    {
        foreach (var item in inventory.GetItems())
            CheckMoney(item);
    }

    public void Serialize(JNode node)
    {
        Write(node, "results_kills", kills);
        Write(node, "results_weapons", weapons);
        var counters = new JArray();
        foreach (var counter in data)
            counters.Add(new JData(counter));
        node["results_data"] = counters;
    }

    public void Deserialize(JNode node)
    {
        weapons = Read(node["results_weapons"]);
        kills = Read(node["results_kills"]);
        data = new long[(int)Data.MAX];
        if (node["results_data"] is not JArray counters)
            return;
        // The shorter length rules: a save with 20 numbers fills the first 20 counters and leaves
        // the other five at 0, while surplus numbers are ignored.
        for (var i = 0; i < Math.Min(counters.Count, data.Length); i++)
            data[i] = counters[i].AsGameTime;
    }

    static void Write(JNode node, string key, OrderedDictionary<string, int> counts)
    {
        // An empty table is not written; Read answers a missing node with an empty table, so
        // nothing is lost.
        if (counts.Count == 0)
            return;
        var record = new JObject();
        foreach (var (name, count) in counts)
            record[name] = new JData(count);
        node[key] = record;
    }

    static OrderedDictionary<string, int> Read(JNode node)
    {
        var counts = new OrderedDictionary<string, int>();
        if (node is JObject record)
            foreach (var (name, count) in record)
                counts[name] = count.AsInt;
        return counts;
    }
}
