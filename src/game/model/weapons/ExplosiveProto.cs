namespace Zelk;

public class ExplosiveProto : ItemProto
{
    public const string ExplosiveFolder = "Entities/Explosive/";

    public int DamageMin;

    public int DamageMax;

    /// <summary>In cells.</summary>
    public int DamageRadius;

    public AudioClipRef[] BoomSounds = [];

    protected override string Folder => ExplosiveFolder;

    public override Entity? CreateEntity() => new Explosive { Prototype = this };
}
