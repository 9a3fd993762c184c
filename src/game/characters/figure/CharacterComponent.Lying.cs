using System.Numerics;

namespace Zelk;

// Whoever lies is picked where one sees it, and not where it stood before.
public sealed partial class CharacterComponent
{
    /// <summary>How far from its hips somebody who lies is found.</summary>
    const float Breadth = 1.1f;

    /// <summary>How low its hips are by then.</summary>
    const float Fallen = 0.9f;

    /// <summary>How far breath may move the hips before the body goes after them.</summary>
    const float Breath = 0.1f;

    /// <summary>Its centre, radius and height while it stands.</summary>
    [NonSerialized]
    (Vector3 Center, float Radius, float Height)? _upright;

    /// <summary>Where one sees it sleep: a bed stands beside the place from which one lies down.</summary>
    internal Vector3 BedPlace => Skeleton != null && Skeleton.HipsLink.Exists(out var hips) ? hips.Position : Position;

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

    /// <summary>The first frame in bed doesn't show the figure there yet.</summary>
    void FollowHips()
    {
        if (_upright is null || !Get<CapsuleCollider>().Exists(out var body))
            return;
        var place = SceneObject.ToLocal(BedPlace);
        if (Vector3.DistanceSquared(place, body.Center) > Breath * Breath)
            body.Center = place;
    }

    bool HasFallen() => Skeleton != null && Skeleton.HipsLink.Exists(out var hips) && hips.Position.Y - Position.Y < Fallen;

    void StandUp()
    {
        if (_upright is { } upright && Get<CapsuleCollider>().Exists(out var body))
            (body.Center, body.Radius, body.Height) = upright;
        _upright = null;
    }

    void UpdateLying()
    {
        if (InSleep || (IsDead && _upright is null && HasFallen()))
        {
            LieDown();
            if (!IsDead)
                FollowHips();
        }
        else if (!IsDead && _upright is not null)
            StandUp();
    }
}
