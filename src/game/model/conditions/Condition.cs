using JSon;

namespace Zelk;

/// <summary>A lasting state of a character that moves with world time and may change its statistics.</summary>
public abstract class Condition
{
    /// <summary>A timer that does not run.</summary>
    public const long InactiveTime = -1;

    /// <summary>The level after the last update, for the icons.</summary>
    public ObservableIntProperty LevelObservable { get; } = new(0);

    public virtual ConditionLevel Level => ConditionLevel.Normal;

    protected static long Now => Game.World.worldTime.Time;

    /// <summary>The step is in milliseconds of world time.</summary>
    public void Update(Character owner, long delta)
    {
        OnUpdate(owner, delta);
        LevelObservable.Set((int)Level);
    }

    public abstract void OnUpdate(Character owner, long delta);

    public virtual void Serialize(JNode node)
    {
    }

    public virtual void Deserialize(JNode node)
    {
    }

    public virtual void CollectModifiers(Modifiers m)
    {
    }

    protected static void ReadTime(JNode node, string key, ref long time)
    {
        if (node[key].Exists(out var value))
            time = value.AsGameTime;
    }

    protected static void WriteTime(JNode node, string key, long time, long unless)
    {
        if (time != unless)
            node[key].AsGameTime = time;
    }
}
