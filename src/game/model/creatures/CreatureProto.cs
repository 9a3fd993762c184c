/*
 * Describes a kind of creature as a shared asset, from which CreateEntity makes the characters.
 * The fields hold its looks, speeds, natural weapons and sounds, and an animation set for each way
 * of being armed. Most of them are references to other assets, which ReleaseInternal gives back
 * together. The template is found by the asset's own name, so name and file under CreatureFolder
 * belong together.
 */
namespace Zelk;

/// <summary>A body: how it looks, moves, sounds and bites.</summary>
public partial class CreatureProto : EntityProto
{
    public const string CreatureFolder = "Entities/Creature/";

    public SoundsData Sounds = new();

    /// <summary>Heard when an animation asks for them.</summary>
    public AnimSoundsData[] AnimSounds = [];

    public AudioSourceSettingsRef SoundSettings = new();

    public float MoveSpeedWalk = 2.6f;

    public float MoveSpeedRun = 9;

    /// <summary>What a shot loses of its chance when this one stands in the way.</summary>
    public int ShapeChance = 40;

    public CreatureType creatureType;

    public GenderType genderType;

    public SceneTemplateRef BloodBlob = new();

    public SceneTemplateRef BloodSplash = new();

    public float BloodBlobScale = 1;

    public BloodType bloodType;

    public TextAsset? RagdollSetup;

    /// <summary>The weapons of the body itself, the better ones last.</summary>
    public WeaponProtoRef[] Unarmed1 = [];

    public WeaponProtoRef[] Unarmed2 = [];

    public AnimationOverrideSetRef UnarmedAnimatorController = new();

    public AnimationOverrideSetRef UnarmedAndSheildAnimatorController = new();

    public AnimationOverrideSetRef MeleeAnimatorController = new();

    public AnimationOverrideSetRef MeleeAndShieldAnimatorController = new();

    public AnimationOverrideSetRef PistolAnimatorController = new();

    public AnimationOverrideSetRef PistolAndShieldAnimatorController = new();

    public AnimationOverrideSetRef RifleAnimatorController = new();

    public AnimationOverrideSetRef MachineGunAnimatorController = new();

    public CreatureAbility Abilities;

    /// <summary>The name under which its dead are counted.</summary>
    public string StatisticsID = "";

    /// <summary>
    /// Fallback goes along with the name, so LoadTemplate has both to work with; TemplatePath names
    /// only the creature's own path.
    /// </summary>
    public override Template? Template => LoadTemplate(CreatureFolder, Name, Fallback);

    public override string TemplatePath => CreatureFolder + Name;

    public bool IsMale => genderType == GenderType.Male;

    /// <summary>
    /// All bits asked for must be present: with KnockingDoor alone, asking for KnockingDoor and
    /// DragonSkin together gives false. Asking for None gives true for every creature.
    /// </summary>
    public bool HasAbility(CreatureAbility a) => (Abilities & a) == a;

    /// <summary>
    /// Each call makes a new character that refers to this very asset, so a change to the asset
    /// reaches all characters made from it.
    /// </summary>
    public override Entity? CreateEntity() => new Character { Prototype = this };

    /// <summary>
    /// An empty StatisticsID is reported as a fault, because kills are counted under that name.
    /// </summary>
    protected override IEnumerable<string> FindFaults() =>
        StatisticsID.Length > 0 ? [] : ["it needs a statisticsID, or saves forget how many of its kind were killed"];

    /// <summary>
    /// A new field that holds a reference has to be added here as well, since the list is written
    /// out by hand.
    /// </summary>
    protected override void ReleaseInternal()
    {
        BloodBlob.Release();
        BloodSplash.Release();
        // The cast gives the outer list its type, which foreach could not infer from the brackets
        // alone.
        foreach (var sounds in (AudioClipRef[][])[Sounds.BodyHit, Sounds.Dead, Sounds.Fall, Sounds.Stun, Sounds.BurstHead, Sounds.BurstLimb])
            ReleaseRefsArray(sounds);
        // Steps and animation sounds keep their clips one level deeper, in an array per ground or
        // key, so each entry is released by itself.
        foreach (var step in Sounds.Steps)
            ReleaseRefsArray(step.Sounds);
        foreach (var sound in AnimSounds)
            ReleaseRefsArray(sound.Sounds);
        SoundSettings.Release();
        ReleaseRefsArray(Unarmed1);
        ReleaseRefsArray(Unarmed2);
        ReleaseRefsArray([
            UnarmedAnimatorController, UnarmedAndSheildAnimatorController, MeleeAnimatorController, MeleeAndShieldAnimatorController,
            PistolAnimatorController, PistolAndShieldAnimatorController, RifleAnimatorController, MachineGunAnimatorController,
        ]);
    }
}

public sealed class CreatureProtoRef : RefResource<CreatureProto>;
