using System.Globalization;

namespace Zelk.Engine;

/// <summary>
/// One running application: a scene, a clock, the assets and the services that each frame visits in order.
/// The host decides whether there is a window; nothing above this class asks.
/// </summary>
public sealed class App : IDisposable
{
    static App? current;

    readonly Dictionary<Type, Service> services = [];
    readonly List<Service> order = [];
    bool disposed;
    bool toldAway;

    public App(Host host, string contentFolder)
    {
        current = this;
        // Numbers are written with a point everywhere, whatever the machine's language.
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        Host = host;
        Clock = new Clock();
        Frame = new FrameOrder();
        Scene = new SceneTree(this);
        Routines = new Routines();
        Assets = new AssetStore(contentFolder);
        Frame.Add(FramePhase.Starts, Scene.Steps.RunStarts);
        Frame.Add(FramePhase.Steps, Scene.Steps.RunSteps);
        Frame.Add(FramePhase.Routines, Routines.RunFrame);
        Frame.Add(FramePhase.AfterSteps, Scene.Steps.RunAfterSteps);
        Frame.Add(FramePhase.FrameEnd, Routines.RunFrameEnd);
        Frame.Add(FramePhase.Destructions, Scene.Graveyard.Bury);
        Frame.Add(FramePhase.Assets, Assets.DeliverLoaded);
        foreach (var create in StandardServices.All)
            Add(create());
        host.Attach(this);
    }

    public static App Current => current ?? throw new InvalidOperationException("No application is running: make an App first.");

    public static bool IsRunning => current is { disposed: false };

    public Host Host { get; }

    public Clock Clock { get; }

    public FrameOrder Frame { get; }

    public SceneTree Scene { get; }

    public AssetStore Assets { get; }

    public Routines Routines { get; }

    public bool QuitAsked { get; private set; }

    /// <summary>Without the focus nothing moves at all, once everyone has been told; unless the host runs in the background.</summary>
    public bool StandsStill => toldAway && IsAway;

    bool IsAway => !Host.Focused && !Host.RunsInBackground;

    public T Get<T>() where T : Service =>
        services.TryGetValue(typeof(T), out var service)
            ? (T)service
            : throw new InvalidOperationException($"The application has no service {typeof(T).Name}.");

    /// <summary>Hosts add what only they have, such as the renderer.</summary>
    public T Add<T>(T service) where T : Service
    {
        services[service.GetType()] = service;
        order.Add(service);
        service.Begin(this);
        return service;
    }

    /// <summary>One frame, the given seconds of real time after the last.</summary>
    public void RunFrame(double elapsed)
    {
        var away = IsAway;
        Clock.Advance(elapsed);
        Frame.Run();
        toldAway = away;
    }

    /// <summary>Runs headless frames of a sixtieth of a second, as fast as the machine allows.</summary>
    public void RunFrames(int count)
    {
        for (var i = 0; i < count && !QuitAsked && !StandsStill; i++)
            RunFrame(Clock.FixedStep);
    }

    /// <summary>Runs until the condition holds; false when it did not within the given seconds of game time.</summary>
    public bool RunUntil(Func<bool> condition, double seconds = 30)
    {
        for (var i = 0; i < seconds / Clock.FixedStep; i++)
        {
            if (condition())
                return true;
            RunFrames(1);
        }
        return condition();
    }

    /// <summary>The host's loop ends after the running frame.</summary>
    public void Quit()
    {
        if (QuitAsked)
            return;
        QuitAsked = true;
        foreach (var component in Scene.FindAll<Component>())
            Lifecycle.Call(component, Hook.Quit);
    }

    public void Dispose()
    {
        if (disposed)
            return;
        Scene.Clear(survivorsToo: true);
        for (var i = order.Count - 1; i >= 0; i--)
            order[i].Dispose();
        Assets.Dispose();
        Host.Detach();
        disposed = true;
        if (ReferenceEquals(current, this))
            current = null;
    }
}
