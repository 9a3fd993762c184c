/*
 * Registers the loaders for clips, controllers, overrides and animation sets, then hooks Step into
 * the frame's Animation phase. Remove leaves a null in place of the animator, so indexes stay
 * valid while Step loops; Step drops the nulls afterwards.
 */
namespace Zelk.Engine;

/// <summary>Moves all animators on each frame.</summary>
public sealed class Animators : Service
{
    readonly List<Animator?> active = [];

    internal void Add(Animator animator) => active.Add(animator);

    internal void Remove(Animator animator)
    {
        var at = active.IndexOf(animator);
        if (at >= 0)
            active[at] = null;
    }

    protected override void OnBegin()
    {
        App.Assets.Add(new ClipLoader());
        App.Assets.Add(new DataAssetLoader(typeof(AnimationController), ".controller"));
        App.Assets.Add(new DataAssetLoader(typeof(AnimationOverrides), ".overrides"));
        App.Assets.Add(new AnimationSetLoader());
        App.Frame.Add(FramePhase.Animation, Step);
    }

    void Step()
    {
        var clock = App.Clock;
        // Events switch figures on and off; those that come now move with the next frame.
        var count = active.Count;
        for (var i = 0; i < count; i++)
            if (active[i] is { } animator)
                Advance(animator, (animator.RealTime ? clock.RealDelta : clock.Delta) * animator.Speed);
        active.RemoveAll(static x => x is null);
    }

    static void Advance(Animator animator, float seconds)
    {
        try
        {
            // A Speed of 0 or below, or a frame in which no time passes, ends in ShowOrders, so
            // this path never moves an animator backwards. An exception is logged for its animator
            // alone and the loop goes on.
            if (seconds > 0)
                animator.Advance(seconds);
            else
                animator.ShowOrders();
        }
        catch (Exception e)
        {
            Log.Exception(e, animator);
        }
    }
}
