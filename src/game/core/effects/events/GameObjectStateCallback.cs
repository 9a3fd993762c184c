namespace Zelk;

/// <summary>Tells others when its object is switched on or off.</summary>
public sealed class GameObjectStateCallback : Component
{
    public event OnStateEvent? onEnabled;

    public event OnStateEvent? onDisabled;

    public delegate void OnStateEvent();

    public static void TryInvoke(OnStateEvent? action) => action?.Invoke();

    protected override void OnEnable() => TryInvoke(onEnabled);

    protected override void OnDisable() => TryInvoke(onDisabled);
}
