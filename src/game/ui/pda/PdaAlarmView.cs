/*
 * Lets the player choose a length of rest with a slider and keeps the button in step with whether
 * rest is allowed. OnEnable binds to the character in the storage and follows the storage, so
 * another character replaces the addiction subscriptions. A changed addiction level asks RestRules
 * again. Rest repeats that check and then hands the duration to the world, which scrolls its time.
 */
namespace Zelk;

/// <summary>The rest page: how long, and whether now.</summary>
public sealed class PdaAlarmView : Component
{
    CharacterComponetStorage _storage = null!;
    Button _restButton = null!;
    Slider _timeSlider = null!;
    LocText _restHint = null!;
    LocText _restTime = null!;

    /// <summary>Milliseconds of world time for each step of the slider.</summary>
    long[] _timeBinding = [];

    /// <summary>
    /// Lives as long as the page is enabled; the three below it are renewed with the character.
    /// </summary>
    IDisposable? _characterSubscription;
    IDisposable? _hungerSubscription;
    IDisposable? _alcoholSubscription;
    IDisposable? _drugSubscription;

    public void Setup()
    {
        SetRestValue();
        CheckRestAvailability();
    }

    public void SetRestValue()
    {
        // With no valid duration, the label keeps its last text.
        if (!TryGetDuration(out var duration))
            return;
        var span = TimeSpan.FromMilliseconds(duration);
        // Only the largest whole unit is shown and the remainder is dropped: 90 minutes give ("h",
        // 1), 8 hours give ("h", 8). The second key below is "s" for one and "m" for more.
        var (unit, count) = span switch
        {
            { Days: > 0 } => ("d", span.Days),
            { Hours: > 0 } => ("h", span.Hours),
            { Minutes: > 0 } => ("m", span.Minutes),
            _ => ("s", span.Seconds),
        };
        _restTime.SetKeyValues(unit, count > 1 ? "m" : "s");
        _restTime.SetTextValues(count);
    }

    public void CheckRestAvailability()
    {
        var resting = _storage.CharacterComponent.Value;
        if (resting == null)
            return;
        var forbidden = RestRules.IsForbidden(resting.Character, out var reason);
        // Rest can be forbidden without a reason; the hint then gets an empty key while the button
        // is still switched off.
        _restHint.SetKeyValues(reason.Length > 0 ? reason + ".text" : "");
        _restButton.Interactable = !forbidden;
    }

    /// <summary>The page may have stood open while something changed, a battle began for instance.</summary>
    public void Rest()
    {
        // Brings the button up to date, as its state is the answer that the next line reads.
        CheckRestAvailability();
        if (_restButton.Interactable && TryGetDuration(out var duration))
            Game.World.ScrollTime(duration, true);
    }

    public void SubscribeOnCharacter(CharacterComponent? cc)
    {
        // Comes before the null check, so that a character who leaves is let go even when nobody
        // follows.
        EndConditions();
        if (cc == null)
            return;
        var character = cc.Character;
        // An addiction may be missing; its subscription then stays null and is skipped on
        // disposal.
        _hungerSubscription = character.HungerAddiction?.LevelObservable.Subscribe(HandleAddictionLevel);
        _alcoholSubscription = character.AlcoholAddiction?.LevelObservable.Subscribe(HandleAddictionLevel);
        _drugSubscription = character.DrugAddiction?.LevelObservable.Subscribe(HandleAddictionLevel);
        Setup();
    }

    public void HandleAddictionLevel(int level) => CheckRestAvailability();

    protected override void OnEnable()
    {
        SubscribeOnCharacter(_storage.CharacterComponent.Value);
        // An earlier subscription is dropped before a new one is made, or a change of character
        // would be handled twice. Binding the same character again does no harm, since
        // SubscribeOnCharacter first ends the old conditions.
        _characterSubscription?.Dispose();
        _characterSubscription = _storage.CharacterComponent.Subscribe(SubscribeOnCharacter);
    }

    protected override void OnDisable()
    {
        EndConditions();
        _characterSubscription?.Dispose();
        _characterSubscription = null;
    }

    /// <summary>
    /// Rounds the slider down to an index, so 2.7 reads entry 2. An index outside the table, or an
    /// entry of zero or less, gives false.
    /// </summary>
    bool TryGetDuration(out long duration)
    {
        var at = (int)MathF.Floor(_timeSlider.Value);
        duration = at >= 0 && at < _timeBinding.Length ? _timeBinding[at] : 0;
        return duration > 0;
    }

    void EndConditions()
    {
        _hungerSubscription?.Dispose();
        _alcoholSubscription?.Dispose();
        _drugSubscription?.Dispose();
        // Cleared so that a second call finds nothing left to dispose.
        _hungerSubscription = _alcoholSubscription = _drugSubscription = null;
    }
}
