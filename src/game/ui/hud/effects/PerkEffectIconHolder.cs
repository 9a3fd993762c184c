/*
 * Follows one effect, whose events switch the icon on and off. While the note is open, a routine
 * started through the view's HintShow rewrites the time left every second, and HintHide stops it.
 * OnFree takes off the callbacks and handlers, because the view is handed on to another icon and
 * must no longer answer for this effect.
 */
namespace Zelk;

/// <summary>The icon of a drug, a meal or a poison at work, which tells how long that will last.</summary>
public sealed class PerkEffectIconHolder : EffectIconHolder
{
    /// <summary>
    /// One millisecond short of 59 minutes. Here TimeLeftOf still tells 58 + 1 = 59 minutes; a
    /// millisecond more makes 60, which is told as 1 hour.
    /// </summary>
    const long LongestInMinutes = (59 * WorldTime.MinuteInMs) - 1;

    readonly Effect _effect;
    Routine? _hintTimeUpdater;

    public PerkEffectIconHolder(EffectIconView view, Effect effect) : base(view)
    {
        _effect = effect;
        var icon = effect.Proto.Icon;
        _visible = icon.IsValid();
        var sprite = icon.Get();
        SetSprite(sprite);
        Describe("effects." + (sprite == null ? "" : sprite.Name.ToLowerInvariant()), GetTimeLeft());
        view.HintShow = StartTimer;
        view.HintHide = StopTimer;
        effect.OnActivate += Enable;
        effect.OnDeactivate += Disable;
        if (effect.Active)
            Enable();
        else
            Disable();
    }

    public void StartTimer()
    {
        // Ends a routine that still runs, so that two never write the same description.
        StopTimer();
        _modifiers.Clear();
        _effect.CollectModifiers(_modifiers);
        _view.SetModifications(_modifiers);
        _hintTimeUpdater = _view.StartRoutine(UpdateTime());
    }

    public void StopTimer()
    {
        _hintTimeUpdater?.Stop();
        _hintTimeUpdater = null;
    }

    public string GetTimeLeft() => TimeLeftOf(_effect);

    /// <summary>Begun minutes and hours; nothing once the effect has been over for a minute.</summary>
    internal static string TimeLeftOf(Effect effect)
    {
        var left = effect.ProcessTime + effect.Proto.Duration - Game.World.worldTime.Time;
        if (left <= -WorldTime.MinuteInMs)
            return "";
        // Two and a half minutes give 2 + 1 = 3. Division cuts towards zero, so during the minute
        // after the end the quotient is 0 and the text stays at 1.
        var minutes = (left / WorldTime.MinuteInMs) + 1;
        var text = left > LongestInMinutes
            ? Game.Format(Localization.Localize("playerinfo.effect_time_h"), minutes / 60, "")
            : Game.Format(Localization.Localize("playerinfo.effect_time"), minutes, "");
        // Items list below it what lasts so long.
        return text.TrimEnd();
    }

    protected override void OnFree()
    {
        StopTimer();
        (_view.HintShow, _view.HintHide) = (null, null);
        _effect.OnActivate -= Enable;
        _effect.OnDeactivate -= Disable;
    }

    IEnumerator<Wait> UpdateTime()
    {
        string left;
        // Writes before it tests, so the empty text reaches the note too, and then the routine
        // ends.
        do
        {
            _view.SetDescription(left = GetTimeLeft());
            yield return Wait.Seconds(1);
        }
        while (left.Length > 0);
    }
}
