namespace Zelk;

/// <summary>What can be shot to pieces.</summary>
public abstract class DestructibleProto : EntityProto
{
    /// <summary>Shown when it breaks.</summary>
    public SceneTemplateRef Boom = new();

    /// <summary>As much of every hit does nothing.</summary>
    public int DamageTreshold;

    /// <summary>0 makes it indestructible, and nobody aims at it.</summary>
    public int HitPoints;

    public bool RemoveOnDestroy = true;

    /// <summary>What a hit takes from one that has suffered so much already; 0 when it is not hurt.</summary>
    internal int Suffer(int hit, int suffered) => HitPoints > 0 && suffered < HitPoints ? Math.Max(hit - DamageTreshold, 0) : 0;
}
