using JSon;

namespace Zelk;

/// <summary>
/// A saved object of the game: an item, a chest, a character. It holds what changes in play;
/// what all of its kind share is in the prototype.
/// </summary>
[Storable]
public partial class Entity
{
    /// <summary>The prototype, whatever its class.</summary>
    protected EntityProto? mProto;

    Dictionary<string, string>? m_Keywords;

    /// <summary>What shows this in the scene; for an item in a pocket, what shows its owner.</summary>
    public EntityComponent? EntityComponent { get; set; }

    public EntityProto? Prototype
    {
        get => mProto;
        set => mProto = value;
    }

    public bool HasKey(string key) => m_Keywords?.ContainsKey(key) == true;

    /// <summary>Sets a tag: a key with the value "1".</summary>
    public void AddKey(string key) => AddKeyValue(key, "1");

    public void AddKeyValue(string key, string value) => (m_Keywords ??= [])[key] = value;

    public string GetValue(string key) => m_Keywords?.GetValueOrDefault(key) ?? "";

    public string GetValueOrZero(string key) => m_Keywords?.GetValueOrDefault(key) ?? "0";

    public void RemoveKey(string key) => m_Keywords?.Remove(key);

    /// <summary>For logs and the console.</summary>
    public override string ToString() => mProto == null ? GetType().Name : mProto.Name;

    /// <summary>After the entity was given to a component or changed.</summary>
    public virtual void Invalidate()
    {
    }

    public virtual void Serialize(JNode node)
    {
        if (m_Keywords is not { Count: > 0 })
            return;
        var keywords = new JObject();
        foreach (var (key, value) in m_Keywords)
            keywords[key] = value;
        node["keywords"] = keywords;
    }

    /// <summary>What the record leaves out stays as it was.</summary>
    public virtual void Deserialize(JNode node)
    {
        if (node["keywords"] is not JObject keywords)
            return;
        m_Keywords = [];
        foreach (var (key, value) in keywords)
            m_Keywords[key] = value.AsString;
    }

    public void Assign(EntityComponent? component)
    {
        EntityComponent = component;
        Invalidate();
    }

    public void Release() => Release(EntityComponent);

    /// <summary>Gives back what a component held. An entity that has moved on to another holder keeps that one.</summary>
    public void Release(EntityComponent? holder)
    {
        if (mProto != null)
            mProto.Release();
        if (ReferenceEquals(EntityComponent, holder))
            EntityComponent = null;
    }

    /// <summary>The prototype's name; an entity without one is told of by its kind.</summary>
    protected void SerializeProto(JNode node, string kind)
    {
        if (mProto != null)
            node["proto"] = mProto.Name;
        else
            Log.Info($"{kind}:Serialize No proto!");
    }

    /// <summary>Finds the prototype that a record names, if it names one.</summary>
    protected void DeserializeProto<T>(JNode node, string folder) where T : EntityProto
    {
        if (node["proto"].Exists(out var name))
            LoadProto<T>(folder, name.AsString, EntityProto.Fallback);
    }

    /// <summary>
    /// Finds the prototype again by its name. A missing one is stood in for by a copy of the fallback under the missing
    /// name, so that saving the entity again loses nothing.
    /// </summary>
    public void LoadProto<T>(string path, string protoName, string fallback) where T : EntityProto
    {
        mProto = ResourceManager.Load<T>(path + protoName, ResourceManager.EXT_ASSET);
        if (mProto != null || fallback.Length == 0)
            return;
        Log.Error($"Fallback Proto: {path}{protoName}");
        var standIn = ResourceManager.Load<T>(path + fallback, ResourceManager.EXT_ASSET);
        mProto = standIn == null ? null : (T)standIn.Copy(protoName);
    }
}
