namespace Zelk;

/// <summary>Shows something of whoever a screen has turned to.</summary>
public abstract class CharacterFollower : Component
{
    [NonSerialized]
    readonly List<Action> _endings = [];

    /// <summary>Without one it is that of the nearest object above.</summary>
    CharacterComponetStorage? _storage;

    [NonSerialized]
    IDisposable? _characterSubscription;

    protected CharacterComponent? Followed => _storage == null ? null : _storage.CharacterComponent.Value;

    protected abstract void Show(CharacterComponent character);

    /// <summary>There is nobody to show any more.</summary>
    protected virtual void ShowNobody()
    {
    }

    /// <summary>Shows the character again whenever a value of it changes.</summary>
    protected void Watch<T>(IObservableValue<T> value, Action<CharacterComponent> show)
    {
        var character = Followed!;
        UntilNext(value.Subscribe(_ => show(character)).Dispose);
    }

    /// <summary>Called once, when somebody else is shown or nobody any more.</summary>
    protected void UntilNext(Action end) => _endings.Add(end);

    /// <summary>Hears of each perk that the character learns or loses.</summary>
    protected void WatchPerks(CharacterComponent character, Action<CharacterStats.Perk> changed)
    {
        var perks = character.Character.GetProtoStats()!.PerksObservable;
        perks.OnItemAdded += changed;
        perks.OnItemRemoved += changed;
        UntilNext(() =>
        {
            perks.OnItemAdded -= changed;
            perks.OnItemRemoved -= changed;
        });
    }

    protected override void OnEnable()
    {
        if (_storage == null)
            _storage = SceneObject.GetInParents<CharacterComponetStorage>()!;
        _characterSubscription = _storage.CharacterComponent.Subscribe(Follow);
        Follow(_storage.CharacterComponent.Value);
    }

    protected override void OnDisable()
    {
        _characterSubscription?.Dispose();
        LetGo();
    }

    void Follow(CharacterComponent? character)
    {
        LetGo();
        if (character != null)
            Show(character);
        else
            ShowNobody();
    }

    void LetGo()
    {
        foreach (var end in _endings)
            end();
        _endings.Clear();
    }
}
