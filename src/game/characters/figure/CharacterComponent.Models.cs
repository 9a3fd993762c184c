using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    const int FirstSkin = 1;
    const int SkinCount = 5;

    /// <summary>The size of one thing in terms of another.</summary>
    public static Vector3 ReScale(Vector3 a, Vector3 b) => a / b;

    /// <summary>Keeps of a model what is made for the character's sex.</summary>
    public void ShowObjectByGender(SceneObject model)
    {
        var gender = Character.creatureProto.Exists(out var body) ? body.genderType : CreatureProto.GenderType.Male;
        foreach (var part in model.GetAllInChildren<GenderLink>(inactiveToo: true))
            if (part.gender == gender)
                part.SceneObject.Active = true;
            else
                part.SceneObject.DestroyNow();
    }

    /// <summary>Gives a model the looks that its item has, and draws them if nobody has yet.</summary>
    public void InvalidateSkinItem(SceneObject model, SkinItem skinItem)
    {
        if (skinItem.skin == SkinItem.Skin.Random)
            skinItem.skin = (SkinItem.Skin)Rand.ForShow.Range(FirstSkin, SkinCount);
        if (skinItem.skin == SkinItem.Skin.NoSkin)
            return;
        var number = skinItem.skin > 0 ? (int)skinItem.skin - 1 : (int)skinItem.skin;
        foreach (var renderer in model.GetAllInChildren<Renderer>())
        {
            var materials = renderer.Materials;
            for (var i = 0; i < materials.Length; i++)
                if (materials[i].Exists(out var old)
                    && ResourceManager.Load<Material>($"Models/Skins/{old.Name} {number}", ResourceManager.EXT_MATERIAL).Exists(out var skin))
                    materials[i] = skin;
            renderer.Materials = materials;
        }
    }

    /// <summary>Puts a model on the body, where it is no item any more: it can neither be hit nor taken.</summary>
    internal SceneObject Attach(Template template, SceneObject link)
    {
        var model = template.Instantiate(link);
        model.LocalPosition = Vector3.Zero;
        model.LocalRotation = Quaternion.Identity;
        model.LocalScale = ReScale(model.LocalScale, _skeleton!.SceneObject.LocalScale);
        MakeLifeless(model);
        ShowObjectByGender(model);
        return model;
    }

    internal static void MakeLifeless(SceneObject model)
    {
        foreach (var component in model.GetAllInChildren<Component>(inactiveToo: true))
            if (component is EntityComponent or Collider)
                component.Destroy();
    }
}
