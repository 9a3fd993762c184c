namespace Zelk;

public class ExplosiveProto : ItemProto
{
    public const string ExplosiveFolder = "Entities/Explosive/";

    public int DamageMin;

    public int DamageMax;

    /// <summary>In cells.</summary>
    public int DamageRadius;

    /// <summary>How many cells away from it a blast is felt.</summary>
    public int Reach => Math.Max(DamageRadius - 1, 0);

    public AudioClipRef[] BoomSounds = [];

    protected override string Folder => ExplosiveFolder;

    public override Entity? CreateEntity() => new Explosive { Prototype = this };
}
