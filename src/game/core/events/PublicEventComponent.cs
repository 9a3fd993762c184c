namespace Zelk;

/// <summary>Decoration that a level shows only in its season.</summary>
public sealed class PublicEventComponent : Component
{
    public Game.PublicEvent publicEvent;

    /// <summary>Loaded when the season is first seen.</summary>
    public SceneTemplateRef model = new();

    [NonSerialized]
    bool _activated;

    /// <summary>Every frame, since other code may have switched some of it on.</summary>
    public void SetEnableChildren(bool active)
    {
        if (active && !_activated && model.IsValid())
        {
            _activated = true;
            model.GetAsync(OnLoaded);
        }
        foreach (var child in SceneObject.Children)
            child.SetActive(active);
    }

    protected override void OnStep() => SetEnableChildren(Game.World.HasPublicEvent(publicEvent));

    void OnLoaded(Template? template)
    {
        if (template != null && this != null)
            template.Instantiate(SceneObject);
    }
}
