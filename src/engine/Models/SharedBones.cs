namespace Zelk.Engine;

/// <summary>Lets clothes bend: hung anywhere on a figure, their skin follows the figure's bones instead of its own.</summary>
public sealed class SharedBones : Component
{
    protected internal override void OnCreate()
    {
        var skin = SceneObject.GetInChildren<SkinnedRenderer>();
        if (skin == null || Array.Find(skin.Bones, x => x != null) is not { } own)
            return;
        var wearer = SceneObject.Parent;
        while (wearer != null && wearer.Name != own.Name)
            wearer = wearer.Parent;
        if (wearer == null)
            return;
        var names = Array.ConvertAll(skin.Bones, x => x == null ? "" : x.Name);
        // They would be found first: the clothes hang below the figure's bones.
        own.Destroy();
        skin.Bones = Array.ConvertAll(names, x => x == wearer.Name ? wearer : wearer.FindDeep(x));
    }
}
