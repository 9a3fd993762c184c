/*
 * Switches a hint on and starts a routine that switches it off after _timeout seconds, or sooner
 * if the component is disabled.
 */
namespace Zelk;

/// <summary>Shows a hint for a while. For windows of add-ons.</summary>
public sealed class HintBubble : Component
{
    SceneObject _hint = null!;

    /// <summary>Seconds.</summary>
    float _timeout;

    [NonSerialized]
    Routine? hiding;

    public void Show()
    {
        _hint.SetActive(true);
        // An earlier countdown would cut the new one short: with 5 seconds, showing at 0 and again
        // at 3 must hide at 8, not at 5.
        hiding?.Stop();
        hiding = StartRoutine(Hide());
    }

    protected override void OnDisable()
    {
        hiding?.Stop();
        _hint.SetActive(false);
    }

    IEnumerator<Wait> Hide()
    {
        yield return Wait.Seconds(_timeout);
        _hint.SetActive(false);
    }
}
