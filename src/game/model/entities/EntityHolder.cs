namespace Zelk;

/// <summary>All enabled entity components of the running world, by their class.</summary>
public sealed class EntityHolder
{
    readonly Dictionary<Type, List<EntityComponent>> m_ObectMap = [];

    public void AddEntity(EntityComponent entity)
    {
        var type = entity.GetType();
        if (!m_ObectMap.TryGetValue(type, out var list))
            m_ObectMap[type] = list = [];
        if (!list.Contains(entity))
            list.Add(entity);
    }

    public void RemoveEntity(EntityComponent entity)
    {
        if (m_ObectMap.TryGetValue(entity.GetType(), out var list))
            list.Remove(entity);
    }

    /// <summary>Those of exactly this class first, then those of the classes made from it.</summary>
    public List<T> GetEntities<T>() where T : EntityComponent
    {
        var found = new List<T>();
        if (m_ObectMap.TryGetValue(typeof(T), out var own))
            Append(found, own);
        foreach (var (type, list) in m_ObectMap)
            if (type.IsSubclassOf(typeof(T)))
                Append(found, list);
        return found;
    }

    /// <summary>All that can be used as a class or an interface.</summary>
    public List<T> GetInterfaces<T>() where T : class
    {
        var found = new List<T>();
        foreach (var (type, list) in m_ObectMap)
            if (type.IsAssignableTo(typeof(T)))
                Append(found, list);
        return found;
    }

    static void Append<T>(List<T> found, List<EntityComponent> list) where T : class
    {
        foreach (var entity in list)
            found.Add((T)(object)entity);
    }
}
