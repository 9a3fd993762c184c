using System.Numerics;
using AudioSourceType = Zelk.CharacterComponent.AudioSourceType;

namespace Zelk;

/// <summary>On something thrown: it flies to the target, and the attack strikes when it arrives.</summary>
public sealed class Projectile : Component
{
    const float AimlessTime = 1;

    /// <summary>In units a second.</summary>
    public float speed = 20;

    /// <summary>One is heard from a character that it reaches.</summary>
    public AudioClipRef[] hitSounds = [];

    public bool moveProjectile = true;

    /// <summary>Seconds for which it is still to be seen after that.</summary>
    public float deactivationTime = 3;

    [NonSerialized]
    CharacterComponent? attacker;

    [NonSerialized]
    ITargetable? target;

    /// <summary>It has arrived, or was never thrown.</summary>
    [NonSerialized]
    bool activated = true;

    [NonSerialized]
    double endTime;

    [NonSerialized]
    Vector3 startPosition;

    [NonSerialized]
    Vector3 endPosition;

    [NonSerialized]
    bool aimed;

    /// <summary>Still on its way to strike.</summary>
    public bool Flies => !activated && SceneObject.ActiveInHierarchy;

    float FlightTime => Vector3.Distance(startPosition, endPosition) / speed;

    CharacterComponent? Victim => target is CharacterComponent character && character != null ? character : null;

    public void Spawn(CharacterComponent attacker, ITargetable? target)
    {
        (this.attacker, this.target, activated) = (attacker, Alive(target) ? target : null, false);
        startPosition = Position;
        if (Victim.Exists(out var victim) && victim.Heart.Exists(out var heart))
            SceneObject.LookAt(heart.Position);
    }

    public static void SetLayerRecursively(SceneObject? root, int layer)
    {
        if (root != null)
            root.SetLayerInChildren(layer);
    }

    protected override void OnStep()
    {
        if (activated)
            return;
        if (!aimed)
            TakeAim();
        if (Time.Now >= endTime)
            Arrive();
        else if (moveProjectile)
            Position = Vector3.Lerp(startPosition, endPosition, Maths.Clamp01(1 - ((float)(endTime - Time.Now) / FlightTime)));
    }

    /// <summary>It may be taken away before it arrives.</summary>
    protected override void OnDisable()
    {
        if (!activated)
            Reveal();
    }

    void TakeAim()
    {
        aimed = true;
        if (!Alive(target))
        {
            (endPosition, endTime) = (Position, Time.Now + AimlessTime);
            return;
        }
        endPosition = target!.TargetPosition;
        if (Victim.Exists(out var victim))
        {
            endPosition = victim.Heart.Exists(out var heart) ? heart.Position : endPosition + Vector3.UnitY;
            // Nothing else may hit who is about to be hit.
            SetLayerRecursively(victim.SceneObject, Layers.Find("Particles"));
        }
        endTime = Time.Now + FlightTime;
    }

    void Arrive()
    {
        activated = true;
        if (Victim.Exists(out var victim))
            victim.PlayRandomSound(hitSounds, 1, AudioSourceType.Character);
        Reveal();
        if (attacker != null)
            attacker.Attack();
        SceneObject.Destroy(deactivationTime);
    }

    void Reveal()
    {
        if (Victim.Exists(out var victim))
            SetLayerRecursively(victim.SceneObject, Layers.Find("Character"));
    }
}
