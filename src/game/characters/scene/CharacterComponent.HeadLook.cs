using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    [NonSerialized]
    Vector3 _headLookTarget;

    [NonSerialized]
    float _headLookTargetWeight;

    [NonSerialized]
    bool _headLookState = true;

    public Vector3 HeadLookTarget
    {
        get => _headLookTarget;
        set => _headLookTarget = value;
    }

    /// <summary>Looks at a point, as far as neck and back allow.</summary>
    public void BeginHeadLook(Vector3 position) => (_headLookTarget, _headLookTargetWeight) = (position, 1);

    public void EndHeadLook() => _headLookTargetWeight = 0;

    /// <summary>Some movements need the head for themselves.</summary>
    public void HeadLookState(bool value) => _headLookState = value;
}
