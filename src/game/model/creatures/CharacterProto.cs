using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>A person: what it knows, how it fights and what it says.</summary>
public partial class CharacterProto : BehaviorProto
{
    public bool AIDontUseCover;

    public AIBehavior aiBehavior;

    public TextAssetRef aiBehaviorTree = new();

    public TextAssetRef Dialog = new();

    /// <summary>Played when its pockets are opened.</summary>
    public TextAssetRef OnPocket = new();

    /// <summary>Written when it dies, for what is told later in other places.</summary>
    public string DeathNote = "";

    /// <summary>Its faction is nobody else's: there are no others who would mind what is done to it.</summary>
    public bool IsAlone;

    /// <summary>Metres more from which it can be talked to.</summary>
    public float TalkAddDist;

    public bool BackToPosition;

    /// <summary>Its statistics change in play and are saved with it; all others share this asset's.</summary>
    public bool StoreStats;

    /// <summary>Calls its faction for help when attacked.</summary>
    public bool Summon = true;

    public int SummonAddDist = 40;

    public bool SummonCheckVisibility = true;

    public int BattleAddDist;

    /// <summary>Can be asked to step aside.</summary>
    public bool Shiftable;

    public SpecTreeViewRef SpecTreeView = new();

    public bool AgroNonvisibleTarget;

    /// <summary>What it does not take from others.</summary>
    public AcceptingRestrictionMask AcceptingRestriction = AcceptingRestrictionMask.NoDrug | AcceptingRestrictionMask.NoAlco;

    public SpecialtyMask specialtyMask;

    public CharacterProtoStats Stats = new();

    public enum AIBehavior
    {
        Aggressive,
        Passive,
        Escape,
        Avoiding,
        Defence,
        Suicidal,
        Clawed,
    }

    [Flags]
    public enum AcceptingRestrictionMask
    {
        None = 0,
        NoDrug = 1,
        NoAlco = 2,
        NoAny = 4,
        NoCiggy = 8,
    }

    [Flags]
    public enum SpecialtyMask
    {
        None = 0,
        Mute = 1,
        Blind = 2,
        ForceSummon = 4,
        Ghost = 8,
    }

    /// <summary>None: a character is made from its body.</summary>
    public override Template? Template => null;

    public override string TemplatePath => "";

    public string Biography => Localization.Localize(m_Localization + ".bio");

    public bool HasAcceptingRestriction(AcceptingRestrictionMask mask) => (AcceptingRestriction & mask) == mask;

    public bool HasSpecialty(SpecialtyMask mask) => (specialtyMask & mask) == mask;

    /// <summary>The experience at which the present level began.</summary>
    public long GetExperienceOffset() => Level < 2 ? 0 : Game.CalcUpLevelXP(Level - 1, LearnsFast);

    public long GetNextLevelExp() => Game.CalcUpLevelXP(Level, LearnsFast);

    protected override void OnLoaded() => Stats.OnAfterDeserialize();

    protected override void OnStoring() => Stats.OnBeforeSerialize();

    protected override void ReleaseInternal()
    {
        aiBehaviorTree.Release();
        Dialog.Release();
        OnPocket.Release();
        SpecTreeView.Release();
    }

    int Level => Stats.GetValueObservable(Stat.Level).Value;

    bool LearnsFast => Stats.PerksObservable.Contains(Perk.ChildProdigy);
}
