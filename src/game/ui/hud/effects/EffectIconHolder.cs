namespace Zelk;

/// <summary>Drives one icon in the row of what acts on a character, and knows when it is to be seen.</summary>
public abstract class EffectIconHolder
{
    const float Enlarged = 1.2f;

    protected readonly EffectIconView _view;

    /// <summary>What the icon's note lists.</summary>
    protected readonly Modifiers _modifiers = new();

    /// <summary>Without a picture there is nothing to show.</summary>
    protected bool _visible;

    bool _active;

    protected EffectIconHolder(EffectIconView view)
    {
        _view = view;
        SetScaled(false);
    }

    public event Action OnActiveChanged = static () => { };

    public EffectIconView View => _view;

    public bool Active
    {
        get => _active;
        set
        {
            value &= _visible;
            if (value == _active)
                return;
            _active = value;
            OnActiveChanged();
        }
    }

    public void Enable()
    {
        _view.SceneObject.SetActive(_visible);
        Active = _visible;
    }

    public void Disable()
    {
        _view.SceneObject.SetActive(false);
        Active = false;
    }

    /// <summary>Gives the view back for the next icon.</summary>
    public EffectIconView Free()
    {
        Disable();
        OnFree();
        return _view;
    }

    /// <summary>An icon that stands alone has room for its name.</summary>
    public void SetScaled(bool scaled)
    {
        _view.SceneObject.LocalScale = new System.Numerics.Vector3(scaled ? Enlarged : 1);
        _view.SetText(scaled ? _view.GetHeader() : "");
    }

    public void SetSprite(Sprite? sprite) => _view.SetSprite(sprite);

    /// <summary>Ends what the icon listened to.</summary>
    protected abstract void OnFree();

    protected void Describe(string header, string description)
    {
        _view.SetHeader(Localization.Localize(header));
        _view.SetDescription(description);
    }

    protected void ShowPicture(string name)
    {
        var sprite = ResourceManager.Load<Sprite>("UI/EffectIcon/" + name, ResourceManager.EXT_ASSET);
        _visible = sprite != null;
        SetSprite(sprite);
    }
}
