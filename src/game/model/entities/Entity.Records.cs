using JSon;

namespace Zelk;

public partial class Entity
{
    /// <summary>The entity's record, which begins with its class.</summary>
    public static JNode? Save(Entity? item)
    {
        if (item is null)
            return null;
        var node = new JObject();
        node["class"] = item.GetType().Name;
        item.Serialize(node);
        return node;
    }

    /// <summary>Makes the entity that a record describes. A record that cannot be read is logged and gives none.</summary>
    public static Entity? Load(JNode? node, EntityComponent? component)
    {
        if (node == null || node["class"] == null)
            return null;
        var name = node["class"].AsString;
        try
        {
            if (ClassCreator.Create(name) is Entity item)
            {
                item.EntityComponent = component;
                item.Deserialize(node);
                return item;
            }
            Log.Error($"A record names the class '{name}', which is no entity.");
        }
        catch (Exception e)
        {
            Log.Error($"The record of an entity of the class '{name}' could not be read: {e.Message}");
        }
        return null;
    }

    public static Entity? Clone(Entity? item) => Load(Save(item), null);

    public static string SaveToString(Entity? item) => item is null ? "" : Save(item)!.ToString();

    public static Entity? LoadFromString(string data, EntityComponent? component) => Load(JParser.Parse(data), component);

    /// <summary>Hands all that is saved from one entity to another, which keeps its class.</summary>
    public static void Copy(Entity src, Entity dst)
    {
        var node = new JObject();
        src.Serialize(node);
        dst.Deserialize(node);
    }
}
