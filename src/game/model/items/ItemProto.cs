namespace Zelk;

public class ItemProto : EntityProto
{
    public const string ItemFolder = "Entities/Item/";

    /// <summary>The price of one piece.</summary>
    public int Cost;

    /// <summary>Grams of one piece.</summary>
    public int Weight;

    /// <summary>Pieces merge into one stack, which keeps nothing but their number.</summary>
    public bool Collectable = true;

    /// <summary>What it adds to the statistics of its holder.</summary>
    public List<Modifier> Modifiers = [];

    public override Template? Template => LoadTemplate(Folder, Name, Fallback);

    public override string TemplatePath => Folder + Name;

    protected virtual string Folder => ItemFolder;

    public override Entity? CreateEntity() => new Item { Prototype = this };
}

public sealed class ItemProtoRef : RefResource<ItemProto>;
