namespace Zelk;

/// <summary>What all entities of one kind share. Its asset name is the name under which saves find it again.</summary>
public abstract class EntityProto : DataAsset
{
    /// <summary>In each folder, what stands in for a prototype or a template that is missing.</summary>
    protected internal const string Fallback = "Fallback";

    /// <summary>Its picture in lists and slots.</summary>
    public SpriteRef Icon = new();

    /// <summary>Where the keys of its texts begin.</summary>
    public string m_Localization = "";

    /// <summary>Whether it can be used or taken.</summary>
    public bool Takeable = true;

    /// <summary>The scene object that shows the kind.</summary>
    public abstract Template? Template { get; }

    public abstract string TemplatePath { get; }

    public string Caption => Localization.Localize(m_Localization + ".short");

    public string Description => Localization.Localize(m_Localization + ".full");

    public string Label => Localization.LocalizeOrDefault(m_Localization + ".label", m_Localization + ".short");

    public string Fail => Localization.Localize(m_Localization + ".fail");

    public static void ReleaseRefsArray<T>(RefResource<T>[] refs) where T : EngineObject
    {
        foreach (var reference in refs)
            if (reference.IsValid())
                reference.Release();
    }

    public abstract Entity? CreateEntity();

    public void Release()
    {
        Icon.Release();
        ReleaseInternal();
    }

    protected virtual void ReleaseInternal()
    {
    }

    /// <summary>The template of that name, or the fallback made to show an entity of this kind.</summary>
    protected Template? LoadTemplate(string path, string name, string fallback)
    {
        var template = ResourceManager.Load<Template>(path + name, ResourceManager.EXT_TEMPLATE);
        if (template != null || fallback.Length == 0)
            return template;
        Log.Error($"There is no template {path}{name}.");
        template = ResourceManager.Load<Template>(path + fallback, ResourceManager.EXT_TEMPLATE);
        // As a record, so that each copy of the template makes an entity of its own.
        if (template != null && template.Root.Get<EntityComponent>().Exists(out var component))
            component.StoreEntity(CreateEntity());
        return template;
    }
}
