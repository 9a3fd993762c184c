using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>Says which statistic a row shows; the widgets of the row follow it.</summary>
public sealed class CharacterStatModel : Component
{
    Stat _stat;

    public event Action<Stat> OnStatChanged = static _ => { };

    public Stat GetStatId => _stat;

    public bool IsPrimary => _stat <= Stat.Luck;

    public void Setup(Stat stat)
    {
        _stat = stat;
        OnStatChanged(stat);
    }
}
