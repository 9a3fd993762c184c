using JSon;

namespace Zelk;

/// <summary>A state that comes over a character and is gone after an hour.</summary>
public abstract class Episode : Condition
{
    long _processTime = InactiveTime;

    public long EndTime => _processTime + WorldTime.HourInMs;

    public override ConditionLevel Level =>
        _processTime != InactiveTime && Now <= EndTime ? ConditionLevel.Warning : ConditionLevel.Normal;

    protected abstract string Key { get; }

    /// <summary>Begins, or begins again.</summary>
    public void Bulk() => _processTime = Now;

    public void Reset() => _processTime = InactiveTime;

    public override void OnUpdate(Character owner, long delta)
    {
    }

    public override void Serialize(JNode node) => WriteTime(node, Key, _processTime, unless: InactiveTime);

    public override void Deserialize(JNode node) => ReadTime(node, Key, ref _processTime);
}
