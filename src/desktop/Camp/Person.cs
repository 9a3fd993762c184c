using Zelk.Engine;

namespace Zelk.Desktop;

/// <summary>Puts people into the camp.</summary>
static class Person
{
    public static void Place(LayoutPerson spot)
    {
        var made = new SceneObject(spot.Name)
        {
            Position = new(spot.Position[0], spot.Position[1], spot.Position[2]),
            Rotation = Rotations.Yaw(spot.Yaw),
        };
        var animator = Dress(made, spot.Name);
        if (animator != null)
            animator.Play(spot.Pose);
    }

    /// <summary>Gives an object a body that moves; none when there is no such body.</summary>
    public static Animator? Dress(SceneObject owner, string body)
    {
        var assets = App.Current.Assets;
        if (!assets.HasFile($"Models/People/{body}.glb"))
            return null;
        assets.Load<Template>("Models/People/" + body)!.Instantiate(owner);
        var animator = owner.Add<Animator>();
        animator.Controller = assets.Load<AnimationController>("Animations/Human/Human");
        return animator;
    }
}
