namespace Zelk;

/// <summary>A panel about one effect, which closes when the screen shows somebody else. For windows of add-ons.</summary>
public sealed class EffectInfoView : Component
{
    CharacterComponetStorage _storage = null!;

    [NonSerialized]
    IDisposable? _characterSubscription;

    public void SetEffect(EffectIconView effectView)
    {
    }

    public void ResetEffect(CharacterComponent? cc) => Close();

    public void Close() => SceneObject.SetActive(false);

    protected override void OnEnable()
    {
        _characterSubscription?.Dispose();
        _characterSubscription = _storage.CharacterComponent.Subscribe(ResetEffect);
    }

    protected override void OnDisable()
    {
        _characterSubscription?.Dispose();
        _characterSubscription = null;
    }
}
