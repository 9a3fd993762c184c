using JSon;

namespace Zelk;

/// <summary>Something that can be carried: one piece or a stack of them.</summary>
public class Item : Entity, IModifierCollectible
{
    /// <summary>The faction that would mind its being taken; empty when it is free.</summary>
    public string fraction = "";

    int _count = 1;

    /// <summary>Hears every write of the number, also of the same one.</summary>
    public event Action<int>? OnCountChanged;

    public int Count
    {
        get => _count;
        set
        {
            _count = value;
            OnCountChanged?.Invoke(value);
        }
    }

    public new ItemProto? Prototype
    {
        get => mProto as ItemProto;
        set => mProto = value;
    }

    public virtual bool Collectable => Prototype.Exists(out var proto) && proto.Collectable;

    /// <summary>Grams of all pieces.</summary>
    public virtual int TotalWeight => Prototype.Exists(out var proto) ? proto.Weight * Count : 0;

    public int GetCost() => Prototype.Exists(out var proto) ? proto.Cost * Count : 0;

    /// <summary>Another item like this one, held by nobody.</summary>
    public Item? Clone()
    {
        if (mProto == null || mProto.CreateEntity() is not Item copy)
            return null;
        Copy(this, copy);
        return copy;
    }

    public virtual void CollectModifiers(Modifiers m)
    {
        if (Prototype.Exists(out var proto))
            m.AddRange(proto.Modifiers);
    }

    /// <summary>For the second hand: what the first hand gives already is not added again.</summary>
    public void CollectModifiersNoStack(Modifiers m)
    {
        var proto = Prototype;
        if (proto == null)
            return;
        foreach (var modifier in proto.Modifiers)
            m.ReplaceFirstLesserOrAdd(modifier);
    }

    public override void Serialize(JNode node)
    {
        node["count"].AsInt = Count;
        SerializeProto(node, nameof(Item));
        if (fraction.Length > 0)
            node["fraction"] = fraction;
        base.Serialize(node);
    }

    public override void Deserialize(JNode node)
    {
        DeserializeProto(node);
        if (node["count"] != null)
            Count = node["count"].AsInt;
        if (Count < 0)
        {
            Log.Warning("Item.Count is broken, restore 1");
            Count = 1;
        }
        if (node["fraction"] != null)
            fraction = node["fraction"].AsString;
        base.Deserialize(node);
    }

    /// <summary>Each kind finds its prototype in a folder of its own.</summary>
    protected virtual void DeserializeProto(JNode node) => DeserializeProto<ItemProto>(node, ItemProto.ItemFolder);
}
