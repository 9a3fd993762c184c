namespace Zelk;

/// <summary>Shows something of whoever a screen has turned to.</summary>
public abstract class CharacterFollower : Component
{
    /// <summary>Without one it is that of the nearest object above.</summary>
    CharacterComponetStorage? _storage;

    [NonSerialized]
    IDisposable? _characterSubscription;

    protected abstract void Show(CharacterComponent character);

    protected override void OnEnable()
    {
        if (_storage == null)
            _storage = SceneObject.GetInParents<CharacterComponetStorage>()!;
        _characterSubscription = _storage.CharacterComponent.Subscribe(Follow);
        Follow(_storage.CharacterComponent.Value);
    }

    protected override void OnDisable() => _characterSubscription?.Dispose();

    void Follow(CharacterComponent? character)
    {
        if (character != null)
            Show(character);
    }
}
