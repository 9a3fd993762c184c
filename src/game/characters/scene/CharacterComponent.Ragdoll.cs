using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Made by the blow that kills, by the fall itself, or by a save of somebody fallen.</summary>
    [NonSerialized]
    CharacterRagdoll? _ragdoll;

    /// <summary>Where the body bleeds, and what thrown things aim at.</summary>
    internal SceneObject? Heart => _skeleton == null ? null : _skeleton.BloodLink;

    /// <summary>From here on the body falls by its own weight.</summary>
    public void ApplyRagdoll()
    {
        _ragdoll ??= new CharacterRagdoll(this);
        _ragdoll.Start();
        Gaze.Drop();
    }

    /// <summary>For the console: shoves a fallen body.</summary>
    public void RagdollDebugForce(Vector3 force)
    {
        if (_animation != null)
            _animation.Enabled = false;
        if (_skeleton != null && _skeleton.HipsLink is var hips && hips != null && hips.Get<Body>() is var body && body != null)
            body.Push(force);
        Log.Info($"RagdollDebugForce:{force}");
    }
}
