using JSon;

namespace Zelk;

/// <summary>An item that comes in several looks.</summary>
public class SkinItem : Item
{
    public Skin skin;

    public enum Skin
    {
        Unique1 = -1,
        Random,
        NoSkin,
        Skin_1,
        Skin_2,
    }

    public override void Serialize(JNode node)
    {
        if (skin != Skin.Random)
            node["skin"] = skin.ToString();
        base.Serialize(node);
    }

    public override void Deserialize(JNode node)
    {
        // Looks without a name of their own stand in records as numbers.
        if (node["skin"] != null && Enum.TryParse<Skin>(node["skin"].AsString, out var found))
            skin = found;
        base.Deserialize(node);
    }
}
