/*
 * Rebuilds a character from its JSON record, under the keys that Serialize writes. Deserialize
 * loads the body and the person first, because saved statistics go into the person's prototype and
 * ReadState falls back on Stats for action points. State, slots, conditions, effects and looks
 * follow. Many missing keys leave the present value alone, so the outcome also depends on the
 * character that the record is read into. IsPlayable loads a reduced record on trial, and
 * OnAfterDeserialize looks up the faction's number again.
 */
using JSon;

namespace Zelk;

public sealed partial class Character
{
    const string CharacterFolder = "Entities/Character/";

    public override void Deserialize(JNode node)
    {
        DeserializeProto<CreatureProto>(node, CreatureProto.CreatureFolder);
        if (node["character"].Exists(out var person))
            LoadCharacter(person.AsString);
        // A record with "ai" set to false means the player. "caps" is read afterwards and wins if
        // both are there; without it, ReadName returns what was set here.
        if (node["ai"].Exists(out var ai) && !ai.AsBool)
            Caps.Set(CharacterCaps.Player);
        // Enum parsing also accepts digits, so a number that belongs to no member gets through
        // ReadName and has to be stopped here.
        if (ReadName(node, "caps", Caps.Value) is var caps && Enum.IsDefined(caps))
            Caps.Set(caps);
        if (CharProto != null && CharProto.StoreStats)
            CharProto.Stats.Deserialize(node["stats"]);
        Inventory.Deserialize(node["inventory"]);
        ReadState(node);
        ReadSlots(node);
        if (node["conditions"].Exists(out var conditions))
            foreach (var condition in Conditions)
                condition.Deserialize(conditions);
        if (node["effects"] is JArray effects)
            foreach (var record in effects)
                if (new Effect() is var effect && effect.Deserialize(record))
                    Effects.Add(effect);
        _skin = ReadName(node, "skin", _skin);
        _beard = ReadName(node, "beard", _beard);
        _hair = ReadName(node, "hair", _hair);
        _hairColor = ReadName(node, "hairColor", _hairColor);
        if (node["results_data"] != null)
        {
            // Created only if results were saved; otherwise the results property makes them on
            // first use.
            _results = new CharacterResults();
            _results.Deserialize(node);
        }
        base.Deserialize(node);
    }

    /// <summary>
    /// Tells of a record whether it gives a player whom one can see. It is read on trial, without what is carried: that
    /// costs nobody the game, and a lit fuse among it must not burn twice.
    /// </summary>
    public static bool IsPlayable(JNode record)
    {
        if (record is not JObject whole)
            return false;
        var bare = new JObject();
        // These are the keys of the inventory and the slots. A new slot in ReadSlots belongs here
        // too, or the trial would load its item.
        foreach (var (key, value) in whole)
            if (key is not ("inventory" or "item1" or "item2" or "rucksack" or "cap" or "armor" or "head_mask"))
                bare[key] = value;
        return Load(bare, null) is Character { IsPlayer: true } player && player.Prototype != null && player.Prototype.Template != null;
    }

    /// <summary>
    /// The fraction setter skips the lookup while there is no world. This one needs Game.World to
    /// exist, and also notes the numbering that the index comes from.
    /// </summary>
    public void OnAfterDeserialize() => FractionIdx = Game.World.relationship.GetFractionIndex(fraction);

    void LoadCharacter(string name)
    {
        CharProto = ResourceManager.Load<CharacterProto>(CharacterFolder + name, ResourceManager.EXT_ASSET);
        // An empty name leaves the character without a person and logs nothing. An unknown name
        // gets a copy of the fallback made with that name, or null if the fallback is missing too.
        if (CharProto == null && name.Length > 0)
        {
            Log.Error("Fallback " + CharacterFolder + name);
            var fallback = ResourceManager.Load<CharacterProto>(CharacterFolder + EntityProto.Fallback, ResourceManager.EXT_ASSET);
            CharProto = fallback == null ? null : (CharacterProto)fallback.Copy(name);
        }
        // What this character learns must not reach others of its kind.
        if (CharProto != null && CharProto.StoreStats)
            CharProto = (CharacterProto)CharProto.Copy();
    }

    void ReadState(JNode node)
    {
        _inBattle = node.BoolOr("inBattle", _inBattle);
        DeadAnim = node.StringOr("deadAnim", DeadAnim);
        // A missing value means full action points, so the person and the statistics must be
        // loaded before this.
        AP = node.IntOr("ap", Stats.ActionPoints);
        BonusTurn = node.BoolOr("bonusTurn", BonusTurn);
        DamageFromPlayer = node.IntOr("damageFromPlayer", DamageFromPlayer);
        AttacksFromPlayer = node.IntOr("attacksFromPlayer", AttacksFromPlayer);
        SaveAP = node.IntOr("saveAP", SaveAP);
        PanicLeft = node.IntOr("panicLeft", PanicLeft);
        StunLeft = node.IntOr("stunLeft", StunLeft);
        if (node["blindLeft"].Exists(out var blind))
            BlindLeft.Set(blind.AsGameTime);
        if (node["inDead"] != null)
        {
            InDead = node.BoolOr("inDead", InDead);
            SecialDeadMode = node.BoolOr("specialDeadMode", SecialDeadMode);
        }
        HotPursuit = node.IntOr("hotPursuit", HotPursuit);
        ReceivedDamage.Set(node.IntOr("damage", 0));
        fraction = node.StringOr("fraction", "");
        boneState = node.StringOr("boneState", boneState);
        unarmedShotMode = (ShotMode)node.IntOr("shotMode", (int)unarmedShotMode);
        _relationship = node.IntOr("relationship", _relationship);
        // Leaves the present targets alone when none are recorded. Anything read after this return
        // would be skipped along with them.
        if (node["battleTargets"] is not JArray targets)
            return;
        battleTargets.Clear();
        foreach (var target in targets)
            battleTargets.Add(target.AsString);
    }

    void ReadSlots(JNode node)
    {
        // The other code indexes MainItem with this unchecked, so it must stay in range: with two
        // slots, a recorded 5 becomes 1.
        MainItemIndex = Math.Clamp(node.IntOr("mainItemIndex", MainItemIndex), 0, MainItem.Length - 1);
        MainItem[0] = ReadItem(node, "item1", MainItem[0]);
        MainItem[1] = ReadItem(node, "item2", MainItem[1]);
        Rucksack = ReadItem(node, "rucksack", Rucksack);
        Cap = ReadItem(node, "cap", Cap);
        Armor = ReadItem(node, "armor", Armor);
        Mask = ReadItem(node, "head_mask", Mask);
    }

    /// <summary>
    /// A missing key keeps the old item, but a record that loads as another kind of entity empties
    /// the slot, because the cast gives null.
    /// </summary>
    T? ReadItem<T>(JNode node, string key, T? old) where T : Item =>
        node[key].Exists(out var record) ? Load(record, EntityComponent) as T : old;

    /// <summary>
    /// A missing key keeps the old value silently; an unreadable name keeps it with a warning, so
    /// one bad word does not spoil the load.
    /// </summary>
    static T ReadName<T>(JNode node, string key, T old) where T : struct, Enum
    {
        var value = node[key];
        if (value == null)
            return old;
        if (Enum.TryParse<T>(value.AsString, out var read))
            return read;
        Log.Warning($"'{value.AsString}' is no {typeof(T).Name}; the character keeps {old}.");
        return old;
    }
}
