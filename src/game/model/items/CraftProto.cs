namespace Zelk;

/// <summary>A recipe.</summary>
public sealed class CraftProto : DataAsset
{
    public ItemProtoRef result = new();
    public int resultCount = 1;

    /// <summary>0 never fails.</summary>
    public int difficult = 50;

    public Ingredient[] ingredients = [];

    /// <summary>Learned together with this one.</summary>
    public CraftProtoRef[] dependencies = [];

    public AudioClipRef soundCreate = new();
    public AudioClipRef soundFail = new();

    public sealed class Ingredient
    {
        public int count = 1;

        /// <summary>Any of these will do; the first is the best.</summary>
        public ItemProtoRef[] variants = [];

        /// <summary>Off for tools, which are needed but not used up.</summary>
        public bool consumable = true;
    }
}

public sealed class CraftProtoRef : RefResource<CraftProto>;
