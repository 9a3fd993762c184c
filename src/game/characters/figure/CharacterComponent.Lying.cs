using System.Numerics;

namespace Zelk;

// Whoever lies is picked where one sees it, and not where it stood before.
public sealed partial class CharacterComponent
{
    /// <summary>How far from its hips somebody who lies is found.</summary>
    const float Breadth = 1.1f;

    /// <summary>Its centre, radius and height while it stands.</summary>
    [NonSerialized]
    (Vector3 Center, float Radius, float Height)? _upright;

    /// <summary>Takes the body's place in space to the hips, as they are now.</summary>
    internal void LieDown()
    {
        var hips = Skeleton == null ? null : Skeleton.HipsLink;
        var body = Get<CapsuleCollider>();
        if (_upright is not null || hips == null || body == null)
            return;
        _upright = (body.Center, body.Radius, body.Height);
        (body.Center, body.Radius, body.Height) = (SceneObject.ToLocal(hips.Position), Breadth, 2 * Breadth);
    }

    void StandUp()
    {
        if (_upright is { } upright && Get<CapsuleCollider>() is var body && body != null)
            (body.Center, body.Radius, body.Height) = upright;
        _upright = null;
    }

    void UpdateLying()
    {
        if (InSleep)
            LieDown();
        else if (!IsDead && _upright is not null)
            StandUp();
    }
}
