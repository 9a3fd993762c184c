namespace Zelk;

public sealed partial class Character
{
    int _ap;

    /// <summary>Hit points lost.</summary>
    public ObservableIntProperty ReceivedDamage { get; } = new(0);

    public int HP
    {
        get => Stats.HitPoints - ReceivedDamage.Value;
        set => ReceivedDamage.Set(Stats.HitPoints - value);
    }

    public bool HasDamage => ReceivedDamage.Value > 0;

    /// <summary>Action points left in this turn.</summary>
    public int AP
    {
        get => _ap;
        set => _ap = Math.Max(value, 0);
    }

    /// <summary>Action points kept from the last turn, which help to dodge.</summary>
    public int SaveAP { get; set; }

    public bool BonusTurn { get; set; }

    public bool _inBattle { get; set; }

    public int PanicLeft { get; set; }

    public int StunLeft { get; set; }

    /// <summary>The world time at which the character sees again.</summary>
    public ObservableProperty<long> BlindLeft { get; } = new(0);

    /// <summary>Turns for which the character goes on pursuing.</summary>
    public int HotPursuit { get; set; }

    public int DamageFromPlayer { get; set; }

    public int AttacksFromPlayer { get; set; }

    public bool InDead { get; set; }

    /// <summary>Died without falling down or bleeding.</summary>
    public bool SecialDeadMode { get; set; }

    public string DeadAnim { get; set; } = "Die";

    /// <summary>Carried from record to record.</summary>
    public string boneState { get; set; } = "";

    /// <summary>Names of the objects that this character fights whatever the factions.</summary>
    public HashSet<string> battleTargets { get; } = [];

    public void DebugCheckAP() => AP = _ap;

    public void RestoreHealth() => ReceivedDamage.Set(0);
}
