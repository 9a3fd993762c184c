namespace Zelk;

public sealed class BlindEffectIconHolder : EffectIconHolder
{
    public const string Name = "blind";

    readonly IDisposable _blindSubscription;

    public BlindEffectIconHolder(EffectIconView view, Character character) : base(view)
    {
        ShowPicture(Name);
        Describe("condition." + Name, Localization.Localize($"mobile.condition.{Name}_hint"));
        _view.SetModifications(_modifiers);
        _blindSubscription = character.BlindLeft.Subscribe(CheckLevel);
        CheckLevel(character.BlindLeft.Value);
    }

    /// <param name="value">The world time at which the character sees again.</param>
    public void CheckLevel(long value)
    {
        if (Game.World.worldTime.Time < value)
            Enable();
        else
            Disable();
    }

    protected override void OnFree() => _blindSubscription.Dispose();
}
