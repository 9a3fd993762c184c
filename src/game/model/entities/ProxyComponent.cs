namespace Zelk;

/// <summary>Lets a collider stand for an entity shown elsewhere.</summary>
public sealed class ProxyComponent : Component
{
    EntityComponent? m_Link;

    public EntityComponent? link
    {
        get => m_Link;
        set => m_Link = value;
    }
}
