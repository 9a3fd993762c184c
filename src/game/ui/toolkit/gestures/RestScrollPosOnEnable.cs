/*
 * Puts the list at Value, and its sideways position at 0, either on enabling or on start, as
 * updateMode says.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Shows a list from one place whenever it appears.</summary>
public sealed class RestScrollPosOnEnable : Component
{
    /// <summary>1 is the top.</summary>
    public float Value;

    /// <summary>
    /// Unless set otherwise this is UpdateOnEnable, the first of the enum.
    /// </summary>
    UpdateMode updateMode;

    public enum UpdateMode
    {
        UpdateOnEnable,
        UpdateOnStart,
    }

    public void Invalidate()
    {
        var list = Get<ScrollView>()!;
        list.RelativePosition = new Vector2(0, Value);
        // The upright bar, if there is one, is given the same value so that both agree.
        if (list.VerticalBar.Exists(out var bar))
            bar.Value = Value;
    }

    protected override void OnEnable()
    {
        if (updateMode == UpdateMode.UpdateOnEnable)
            Invalidate();
    }

    protected override void OnStart()
    {
        if (updateMode == UpdateMode.UpdateOnStart)
            Invalidate();
    }
}
