using System.Numerics;
using System.Text.Json;

namespace Zelk;

/// <summary>How a kind of body hangs together when it falls, as the texts beside the physics materials write it.</summary>
public sealed class Ragdoll
{
    static readonly JsonSerializerOptions Reading = new() { IncludeFields = true, PropertyNameCaseInsensitive = true };

    public RagdollJoint[] ragdollJoints = [];

    public static Ragdoll Read(string text) => JsonSerializer.Deserialize<Ragdoll>(text, Reading) ?? new Ragdoll();
}

public sealed class RagdollJoint
{
    public string boneName = "";
    public CharacterJointSettings characterJointSettings = new();

    /// <summary>"BoxCollider", "SphereCollider" or "CapsuleCollider".</summary>
    public string colliderType = "";

    public Vector3 center;
    public Vector3 size;
    public float height;
    public float radius;

    /// <summary>A capsule's own axis: 0 is x, 1 is y, 2 is z.</summary>
    public int direction;

    /// <summary>Only the first bone has one of its own.</summary>
    public string material = "";

    /// <summary>The pose in which the joint was written; its limits count from there.</summary>
    public Vector3 bonePos;

    public Quaternion boneRot = Quaternion.Identity;
    public RigidbodySettings rigidbodySettings = new();
}

public sealed class CharacterJointSettings
{
    /// <summary>The bone that this one hangs on.</summary>
    public string connectedBody = "";

    public Vector3 anchor;
    public Vector3 axis;
    public Vector3 connectedAnchor;
    public Vector3 swingAxis;

    public float lowTwistLimit_Limit;
    public float lowTwistLimit_Bounciness;
    public float highTwistLimit_Limit;
    public float highTwistLimit_Bounciness;
    public float swing1Limit_Limit;
    public float swing1Limit_Bounciness;
    public float swing2Limit_Limit;
    public float swing2Limit_Bounciness;
}

public sealed class RigidbodySettings
{
    public float mass;
}
