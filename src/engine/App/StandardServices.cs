namespace Zelk.Engine;

/// <summary>The services that every application has, in the order in which they begin.</summary>
static class StandardServices
{
    public static readonly Func<Service>[] All =
    [
        () => new Scenes.Loader(),
        () => new PreferenceStore(),
        () => new FocusWatch(),
        () => new PhysicsWorld(),
        () => new Cursor(),
        () => new InputSource(),
        () => new Gestures(),
        () => new Tweens(),
        () => new SoundService(),
        () => new Stage(),
        () => new Animators(),
        () => new Surroundings(),
        () => new UiSystem(),
    ];
}
