/*
 * Writes a random whole number into the animator parameter named by key, on entering the state or
 * its state machine, for transitions to choose by.
 */
namespace Zelk;

/// <summary>Draws which of several clips comes next.</summary>
public sealed class RandomIntAnim : StateBehaviour
{
    public string key = "RandomInt";
    public int Count = 1;

    protected override void OnEnter(Animator animator, int layer) => Draw(animator);

    protected override void OnEnterMachine(Animator animator, int layer) => Draw(animator);

    void Draw(Animator animator) => animator.SetInt(key, Rand.Range(0, Count));
}
