namespace Zelk;

/// <summary>Slows down towards the end of the way, and runs on when there is a new one.</summary>
public sealed class StopToRun : RelayState
{
    const float NoCustomSpeed = -1;

    /// <summary>What is left of the speed over the length of the clip.</summary>
    public Curve stopCurve = new();

    [NonSerialized]
    Node? nodeToCompare;

    [NonSerialized]
    bool changed;

    protected override void OnEnter(Animator animator, int layer)
    {
        animator.ResetTrigger("PathChanged");
        (nodeToCompare, changed) = (DestinationOf(animator), false);
    }

    protected override void OnUpdate(Animator animator, int layer)
    {
        if (DestinationOf(animator) is var destination && destination != nodeToCompare)
        {
            nodeToCompare = destination;
            if (destination is not null)
            {
                animator.SetTrigger("PathChanged");
                changed = true;
            }
        }
        SetSpeed(animator, changed ? NoCustomSpeed : stopCurve.At(State.NormalizedTime));
    }

    protected override void OnExit(Animator animator, int layer)
    {
        SetSpeed(animator, NoCustomSpeed);
        changed = false;
    }

    static Node? DestinationOf(Animator animator) => RelayOf(animator).Exists(out var relay) ? relay.GetDestination : null;

    static void SetSpeed(Animator animator, float speed)
    {
        if (animator.SceneObject.GetInParents<CharacterComponent>().Exists(out var character))
            character._customSpeed = speed;
    }
}
