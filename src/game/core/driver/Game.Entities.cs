using System.Numerics;
using JSon;
using Zelk.SaveLoad;
using static Zelk.EntityComponent;

namespace Zelk;

/// <summary>Lists of entities: a level's own, and those that travel with the player.</summary>
public sealed partial class Game
{
    /// <summary>Metres from the corner of a level; none is a tenth as wide.</summary>
    const float Farthest = 10_000;

    /// <summary>How many times larger than it was made something may be.</summary>
    const float Largest = 100;

    readonly HashSet<string> _loadedCheck = [];

    /// <summary>Also those that are switched off, in the order in which they stand in the scene.</summary>
    public static EntityComponent[] GetAllEntities() => [.. App.Current.Scene.FindAll<EntityComponent>(inactiveToo: true)];

    public static JArray SerializeItems(SaveMask mask)
    {
        var list = new JArray();
        foreach (var record in Records(mask))
            list.Add(record);
        return list;
    }

    /// <summary>One after the other: whoever needs only their text need not keep them all.</summary>
    internal static IEnumerable<JObject> Records(SaveMask mask)
    {
        var names = new HashSet<string>();
        foreach (var component in GetAllEntities())
        {
            // What was just picked up has another holder already, though its object is still fading away.
            if (component.GetMask() != mask || component.Entity is not { } entity || entity.EntityComponent != component || component.SceneObject.IsLeaving)
                continue;
            // Of two with one name only the first would come back.
            while (!names.Add(component.Name))
                component.SceneObject.Name += World.GetUniqueID();
            yield return Record(component, entity);
        }
    }

    /// <summary>Makes the entities of a list: of a text, or of a file when there is no text.</summary>
    public void LoadItems(string path, string source)
    {
        var list = source.Length > 0 ? JParser.Parse(source) : JParser.ParseWholeFile(path);
        if (source.Length == 0)
        {
            if (list is not JArray)
                throw new FormatException($"'{path}' was cut short.");
            RemovePlaced();
        }
        _loadedCheck.Clear();
        if (list is JArray records)
            foreach (var record in records)
                if (_loadedCheck.Add(record["name"].AsString))
                    LoadItem(record);
        _loadedCheck.Clear();
    }

    /// <summary>Takes somebody out of this level and stores them among those of another. Who has no place there stays.</summary>
    internal void SendTo(CharacterComponent who, string level, Vector3 place)
    {
        var path = WorkFolder.FileAt(level + ".dat");
        if (!File.Exists(path) || JParser.ParseWholeFile(path) is not JArray there || who.Entity is not { } entity)
        {
            Zelk.Engine.Log.Error($"{who.Name} can't go to '{level}', where nobody has been.");
            return;
        }
        var kept = new JArray();
        foreach (var record in there)
            if (record["name"].AsString != who.Name)
                kept.Add(record);
        var own = Record(who, entity);
        own["transform"]["pos"] = SerializeVector3(place);
        kept.Add(own);
        kept.SaveToFileText(path, true);
        who.Deactivate();
        who.SceneObject.DestroyNow();
    }

    /// <summary>A stored list also has what is part of the level itself, or had it and knows that it is gone.</summary>
    static void RemovePlaced()
    {
        foreach (var component in GetAllEntities())
            if (component != null && component.GetMask() == SaveMask.Level && component.Entity is not null)
                component.SceneObject.DestroyNow();
    }

    static JObject Record(EntityComponent component, Entity entity)
    {
        var record = new JObject();
        component.OnSerialize(record);
        record["class"] = entity.GetType().Name;
        record["active"].AsBool = component.SceneObject.ActiveInHierarchy;
        entity.Serialize(record);
        if (component is CharacterComponent { IsPlayer: true })
            record["keywords"][PerkPointsKey].AsInt = World.freePerkPoints.Value;
        record["name"] = component.Name;
        record["transform"] = SerializeTransform(component.SceneObject);
        return record;
    }

    /// <summary>One that cannot be made is logged and costs no other.</summary>
    static void LoadItem(JNode record)
    {
        var name = record["name"].AsString;
        if (Entity.Load(record, null) is not { } entity)
            return;
        var template = entity.Prototype == null ? null : entity.Prototype.Template;
        if (template == null)
        {
            Zelk.Engine.Log.Error($"{name}: nothing shows an entity of this kind.");
            return;
        }
        var place = record["transform"];
        // At its place from the beginning: to move it there later would cost half as much again.
        var made = template.Instantiate(Within(DeserializeVector3(place["pos"]), Farthest), Rotations.Euler(DeserializeVector3(place["rot"])));
        made.Name = name;
        if (place["scale"] != null)
            made.LocalScale = Within(DeserializeVector3(place["scale"]), Largest);
        if (made.Get<EntityComponent>().Exists(out var component))
        {
            component.SetEntity(entity);
            component.OnDeserialized(record);
        }
        else
            Zelk.Engine.Log.Error($"{name}: eComp is null");
        // There is no game without the player.
        made.SetActive(component is CharacterComponent { IsPlayer: true } || record.BoolOr("active", made.Active));
    }

    /// <summary>Nobody meets what lies outside every level or is larger than one, but it would cost the physics their sums.</summary>
    static Vector3 Within(Vector3 value, float most) => Vector3.Clamp(value, new Vector3(-most), new Vector3(most));
}
