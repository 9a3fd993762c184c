namespace Zelk.Engine;

/// <summary>The ears of the game: the one that was switched on last counts.</summary>
public sealed class AudioListener : Component
{
    protected internal override void OnEnable() => Sound.Service.Listeners.Add(this);

    protected internal override void OnDisable() => Sound.Service.Listeners.Remove(this);
}
