using JSon;

namespace Zelk;

/// <summary>
/// Shows an entity in the scene. One that a level's makers placed carries the entity's record and makes it when
/// somebody first asks.
/// </summary>
public class EntityComponent : Component
{
    string mEntityData = "";

    [NonSerialized]
    List<Collider>? _cachedColliders;

    [NonSerialized]
    Entity? mEntity;

    // Doors and chests ask in every frame: a record that cannot be read is tried once.
    [NonSerialized]
    bool touched;

    /// <summary>The save in which an entity travels.</summary>
    public enum SaveMask
    {
        Player,
        Level,
    }

    public Entity? Entity
    {
        get
        {
            Touch();
            return mEntity;
        }
    }

    /// <summary>Makes the entity from the stored record if that has not been done.</summary>
    public void Touch()
    {
        if (mEntity is not null || touched || mEntityData.Length == 0)
            return;
        touched = true;
        LoadEntity(mEntityData);
    }

    public void SetEntity(Entity item)
    {
        mEntity = item;
        item.EntityComponent = this;
        item.Invalidate();
    }

    public void LoadEntity(string data)
    {
        try
        {
            mEntity = Entity.Load(JParser.Parse(data), this);
        }
        catch (FormatException e)
        {
            mEntity = null;
            Log.Error($"The record of '{Name}' could not be read: {e.Message}");
        }
    }

    public virtual SaveMask GetMask() => SaveMask.Level;

    public virtual bool CanUse() => (Entity?.Prototype).Exists(out var proto) && proto.Takeable;

    /// <summary>Writes what only the scene knows into the entity's record, before the entity does.</summary>
    public virtual void OnSerialize(JNode node)
    {
    }

    /// <summary>Reads it back, after the entity.</summary>
    public virtual void OnDeserialized(JNode node)
    {
    }

    public virtual void Use(CharacterComponent character)
    {
    }

    /// <summary>The object's own colliders, then those of its whole tree with its own among them.</summary>
    public List<Collider> GetCachedColliders() =>
        _cachedColliders ??= [.. SceneObject.GetAll<Collider>(), .. SceneObject.GetAllInChildren<Collider>()];

    public void ResetCachedColliders() => _cachedColliders = null;

    /// <summary>Puts an entity's record into a template, for the copies to come.</summary>
    internal void StoreEntity(Entity? entity)
    {
        mEntityData = Entity.SaveToString(entity);
        (mEntity, touched) = (null, false);
    }

    protected override void OnStart() => Game.World.Entities.AddEntity(this);

    protected override void OnEnable() => Game.World.Entities.AddEntity(this);

    protected override void OnDisable() => Game.World.Entities.RemoveEntity(this);

    protected override void OnDestroy()
    {
        mEntity?.Release(this);
        mEntity = null;
    }
}
