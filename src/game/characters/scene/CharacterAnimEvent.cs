namespace Zelk;

/// <summary>Beside the animator: hands on to the character what its clips tell.</summary>
public sealed class CharacterAnimEvent : Component
{
    [NonSerialized]
    CharacterComponent? _characterComponent;

    public void Use()
    {
        if (_characterComponent != null)
            _characterComponent.OnUse();
    }

    public void AnimReady()
    {
        if (_characterComponent != null)
            _characterComponent.AnimReady();
    }

    protected override void OnEnable() => _characterComponent = SceneObject.GetInParents<CharacterComponent>();
}
