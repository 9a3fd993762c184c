namespace Zelk;

// Keeps to whom the screen shows.
public sealed partial class CharacterEffectsView
{
    [NonSerialized]
    Action<Effect>? _effectsChangedAction;

    [NonSerialized]
    CharacterComponent? _latestCharacter;

    [NonSerialized]
    IDisposable? _characterSubscription;

    [NonSerialized]
    bool changed;

    /// <summary>Nobody leaves the icons as they are.</summary>
    public void SubscribeOnCharacter(CharacterComponent? cc)
    {
        Unsubscribe();
        _latestCharacter = cc;
        if (cc == null)
            return;
        // Later: a list that is emptied tells of each effect while all are still in it.
        _effectsChangedAction = _ => changed = true;
        cc.Character.Effects.ItemAdded += _effectsChangedAction;
        cc.Character.Effects.ItemRemoved += _effectsChangedAction;
        Setup(cc);
    }

    protected override void OnEnable()
    {
        _iconPool ??= new(EffectIconViewFactory);
        SubscribeOnCharacter(_storage.CharacterComponent.Value);
        _characterSubscription?.Dispose();
        _characterSubscription = _storage.CharacterComponent.Subscribe(SubscribeOnCharacter);
    }

    protected override void OnStep()
    {
        if (!changed)
            return;
        changed = false;
        if (_latestCharacter != null)
            Setup(_latestCharacter);
    }

    protected override void OnDisable()
    {
        _characterSubscription?.Dispose();
        _characterSubscription = null;
        Unsubscribe();
        _latestCharacter = null;
        ClearEffects();
    }

    void Unsubscribe()
    {
        // Also when its body has gone meanwhile: the effects may outlast it.
        if (!ReferenceEquals(_latestCharacter, null) && _effectsChangedAction is not null)
        {
            _latestCharacter.Character.Effects.ItemAdded -= _effectsChangedAction;
            _latestCharacter.Character.Effects.ItemRemoved -= _effectsChangedAction;
        }
        _effectsChangedAction = null;
    }
}
