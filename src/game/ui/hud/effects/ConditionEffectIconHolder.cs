/*
 * Shows the icon at any level other than Normal and rewrites its note from the modifiers of that
 * level, once on creation and then at each change.
 */
namespace Zelk;

/// <summary>The icon of a condition, seen while there is something wrong.</summary>
public sealed class ConditionEffectIconHolder : EffectIconHolder
{
    readonly Condition _condition;
    readonly IDisposable _levelSubscription;

    public ConditionEffectIconHolder(EffectIconView view, Condition condition) : base(view)
    {
        _condition = condition;
        var name = condition.GetType().Name;
        // Has to come before CheckLevel: it sets _visible, without which Enable keeps the icon
        // hidden.
        ShowPicture(name);
        var key = "condition." + name.ToLowerInvariant();
        Describe(key, Localization.Localize($"mobile.{key}_hint"));
        _levelSubscription = condition.LevelObservable.Subscribe(CheckLevel);
        CheckLevel(condition.LevelObservable.Value);
    }

    public void CheckLevel(int value)
    {
        if (value == (int)ConditionLevel.Normal)
        {
            Disable();
            return;
        }
        Enable();
        // The same object is filled at each change, so what the former level put in must go first.
        _modifiers.Clear();
        _condition.CollectModifiers(_modifiers);
        _view.SetModifications(_modifiers);
    }

    protected override void OnFree() => _levelSubscription.Dispose();
}
