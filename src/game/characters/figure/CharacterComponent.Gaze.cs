using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    internal Gaze Gaze { get; }

    public Vector3 HeadLookTarget
    {
        get => Gaze.Target;
        set => Gaze.Target = value;
    }

    /// <summary>Looks at a point, as far as neck and back allow.</summary>
    public void BeginHeadLook(Vector3 position) => Gaze.Begin(position);

    public void EndHeadLook() => Gaze.End();

    /// <summary>Some movements need the head for themselves.</summary>
    public void HeadLookState(bool value) => Gaze.Allow(value);

    /// <summary>From where the character sees.</summary>
    public Vector3 GetEyePosition() => _skeleton == null || _skeleton.HeadLink == null ? Position : _skeleton.HeadLink.Position;
}
