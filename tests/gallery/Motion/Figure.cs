/*
 * Puts a person together from a model, an animator and optional arms, weapon and hair, and passes
 * the events of the clips on through Heard. The clip events arrive at the private methods by name;
 * the one named Ragdoll also calls Fall, which other code may call directly.
 */
using System.Numerics;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>A person whose clips report their events, and who falls when they say so.</summary>
public sealed class Figure : Component
{
    /// <summary>
    /// Empty until Fall has run, so a count above zero tells that the person has fallen.
    /// </summary>
    readonly List<Body> limbs = [];
    Animator animator = null!;

    /// <summary>Told who, what and with which number.</summary>
    public static event Action<string, string>? Heard;

    public Vector3 Push { get; set; }

    public Animator Animator => animator;

    public IReadOnlyList<Body> Limbs => limbs;

    public static Figure Make(string name, string model, Vector3 at, float yaw, string weapon = "", string arms = "", string hair = "")
    {
        var made = new SceneObject(name) { Position = at, Rotation = Rotations.Yaw(yaw), Layer = Layers.Find("Character") };
        // The model has to be there first, because the links for weapon and hair are looked up
        // among its children.
        App.Current.Assets.Load<Template>("Models/People/" + model)!.Instantiate(made);
        var figure = made.Add<Figure>();
        figure.animator = made.Add<Animator>();
        figure.animator.Controller = App.Current.Assets.Load<AnimationController>("Animations/Human/Human");
        if (arms.Length > 0)
            figure.animator.Overrides = App.Current.Assets.Load<AnimationOverrides>("Animations/Human/" + arms);
        if (weapon.Length > 0)
            App.Current.Assets.Load<Template>("Models/Weapons/" + weapon)!.Instantiate(made.FindDeep("WeaponLink")!);
        if (hair.Length > 0)
            App.Current.Assets.Load<Template>("Models/Hair/" + hair)!.Instantiate(made.FindDeep("HairLink")!);
        var capsule = made.Add<CapsuleCollider>();
        (capsule.Radius, capsule.Height, capsule.Center) = (0.5f, 3.4f, new Vector3(0, 1.7f, 0));
        made.Add<Body>();
        return figure;
    }

    /// <summary>
    /// Only kind 2 counts as running; any other number is reported as a plain step.
    /// </summary>
    void Step(int kind) => Tell(kind == 2 ? "Step (running)" : "Step");

    void PreAttack() => Tell("PreAttack");

    void Attack() => Tell("Attack");

    void Shot() => Tell("Shot");

    void Use() => Tell("Use");

    void AnimReady() => Tell("AnimReady");

    void Dead() => Tell("Dead");

    void Ragdoll()
    {
        Tell("Ragdoll");
        Fall();
    }

    public void Fall()
    {
        // Animator and capsule go off before the ragdoll starts, otherwise the clip would go on
        // posing the bones and the capsule would stand in the way of the limbs.
        animator.Enabled = false;
        Get<CapsuleCollider>()!.Enabled = false;
        limbs.AddRange(Gallery.Ragdoll.Start(SceneObject, Push));
    }

    void Tell(string what) => Heard?.Invoke(Name, what);
}
