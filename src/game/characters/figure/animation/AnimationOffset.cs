using System.Numerics;

namespace Zelk;

/// <summary>Lets animated children move around another place than their parent's. For models from elsewhere, whose clips begin somewhere else.</summary>
public sealed class AnimationOffset : Component
{
    Vector3 _translate;
    bool _init = true;

    protected override void OnStep()
    {
        if (!_init)
            return;
        _init = false;
        var children = SceneObject.Children.ToArray();
        var offset = new SceneObject("Offset", SceneObject);
        offset.Move(_translate);
        foreach (var child in children)
            child.SetParent(offset);
    }
}
