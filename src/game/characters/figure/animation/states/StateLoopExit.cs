namespace Zelk;

/// <summary>Lets a state that would go on for ever end from time to time.</summary>
public sealed class StateLoopExit : StateBehaviour
{
    public float exitTime = 1;
    public string trigger = "LoopExit";

    [NonSerialized]
    float _timer;

    protected override void OnEnter(Animator animator, int layer) => _timer = 0;

    protected override void OnUpdate(Animator animator, int layer)
    {
        _timer += Time.Delta;
        if (_timer <= exitTime)
            return;
        _timer = 0;
        animator.SetTrigger(trigger);
    }
}
