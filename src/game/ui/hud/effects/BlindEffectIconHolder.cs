/*
 * Shows the blindness icon as long as the world time is before the moment kept in BlindLeft.
 * CheckLevel runs when that moment changes and also on the world timer, since passing time ends
 * the blindness without any change of the value.
 */
namespace Zelk;

public sealed class BlindEffectIconHolder : EffectIconHolder
{
    public const string Name = "blind";

    readonly IDisposable _blindSubscription;
    readonly Character _character;

    public BlindEffectIconHolder(EffectIconView view, Character character) : base(view)
    {
        _character = character;
        ShowPicture(Name);
        Describe("condition." + Name, Localization.Localize($"mobile.condition.{Name}_hint"));
        _view.SetModifications(_modifiers);
        _blindSubscription = character.BlindLeft.Subscribe(CheckLevel);
        Game.World.worldTime.OnTimer.Add(OnTime);
        CheckLevel(character.BlindLeft.Value);
    }

    /// <param name="value">The world time at which the character sees again.</param>
    public void CheckLevel(long value)
    {
        // At the stored time itself the icon is already off: with a value of 5000 it shows at 4999
        // and not at 5000.
        if (Game.World.worldTime.Time < value)
            Enable();
        else
            Disable();
    }

    protected override void OnFree()
    {
        _blindSubscription.Dispose();
        Game.World.worldTime.OnTimer.Remove(OnTime);
    }

    void OnTime(float passed) => CheckLevel(_character.BlindLeft.Value);
}
