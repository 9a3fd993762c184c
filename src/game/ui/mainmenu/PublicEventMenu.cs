/*
 * Applies a seasonal event to the world on the first step, if today lies within its dates and the
 * player has not switched it off. OnStart reads the stored choice before that, so the step can
 * rely on _value. The toggle is shown only while the season lasts.
 */
namespace Zelk;

/// <summary>A season for which levels are decorated, and a switch for who would rather not.</summary>
public sealed partial class PublicEventMenu : Component
{
    Game.PublicEvent publicEvent;
    Toggle? toggle;
    EventDate eventStart = new();

    /// <summary>The first day after it.</summary>
    EventDate eventEnd = new();

    [NonSerialized]
    bool _init;

    [NonSerialized]
    bool _value = true;

    [NonSerialized]
    bool _activeEvent;

    /// <summary>
    /// This is also the preference key, so a changed event name would no longer find the stored
    /// choice.
    /// </summary>
    public string GetID() => "Public Event " + publicEvent;

    public void OnChangeValue(bool value)
    {
        _value = value;
        Game.World.SetPublicEvent(value ? publicEvent : Game.PublicEvent.None);
        Preferences.Set(GetID(), value ? 1 : 0);
    }

    public void SetEnableChildren(bool active)
    {
        foreach (var child in SceneObject.Children.ToArray())
            child.SetActive(active);
    }

    protected override void OnStart()
    {
        if (Preferences.Has(GetID()))
            _value = Preferences.GetInt(GetID()) != 0;
        if (toggle != null)
            toggle.SetSilently(_value);
    }

    protected override void OnStep()
    {
        if (_init)
            return;
        _init = true;
        _activeEvent = IsOn(Application.Today);
        if (_activeEvent && _value)
            Game.World.SetPublicEvent(publicEvent);
        if (toggle != null)
            toggle.SceneObject.SetActive(_activeEvent);
    }

    /// <summary>
    /// The end day itself is out. From 20 December to 10 January without fixed years, start lies
    /// after end, so 5 January passes by now &lt; end.
    /// </summary>
    public bool IsOn(DateTime now)
    {
        var (start, end) = (eventStart.MidnightIn(now.Year), eventEnd.MidnightIn(now.Year));
        // One that comes every winter goes on into the next year.
        return start <= end ? now >= start && now < end : now >= start || now < end;
    }
}
