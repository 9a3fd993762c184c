namespace Zelk;

/// <summary>
/// The bones and places on a body that others work with. A template may set them; the rest is found by the names that
/// all our models use. A body may lack any of them.
/// </summary>
public sealed class CharacterSkeleton : Component
{
    public SceneObject? HipsLink;
    public SceneObject? WeaponLink;
    public SceneObject? RucksackLink;
    public SceneObject? CapLink;
    public SceneObject? BloodLink;
    public SceneObject? CameraLink;
    public SceneObject? ArmorLink;
    public SceneObject? HairLink;
    public SceneObject? BeardLink;
    public SceneObject? HeadLink;
    public SceneObject? MaskLink;
    public SceneObject? ShieldLink;
    public SceneObject? ShieldBackLink;
    public SceneObject? LeftLegLink;
    public SceneObject? RightLegLink;
    public SceneObject? LeftHandLink;
    public SceneObject? RightHandLink;

    protected override void OnCreate()
    {
        Find(ref HipsLink, "mixamorig:Hips");
        Find(ref WeaponLink, nameof(WeaponLink));
        Find(ref RucksackLink, nameof(RucksackLink));
        Find(ref CapLink, nameof(CapLink));
        Find(ref BloodLink, nameof(BloodLink));
        Find(ref CameraLink, nameof(CameraLink));
        Find(ref ArmorLink, nameof(ArmorLink));
        Find(ref HairLink, nameof(HairLink));
        Find(ref BeardLink, nameof(BeardLink));
        Find(ref HeadLink, "mixamorig:Head");
        Find(ref MaskLink, nameof(MaskLink));
        Find(ref ShieldLink, nameof(ShieldLink));
        Find(ref ShieldBackLink, nameof(ShieldBackLink));
        Find(ref LeftLegLink, "mixamorig:LeftLeg");
        Find(ref RightLegLink, "mixamorig:RightLeg");
        // What is torn off ends at the elbow, and so do the bones that fall by themselves.
        Find(ref LeftHandLink, "mixamorig:LeftForeArm");
        Find(ref RightHandLink, "mixamorig:RightForeArm");
    }

    void Find(ref SceneObject? link, string name)
    {
        if (link == null)
            link = SceneObject.FindDeep(name);
    }
}
