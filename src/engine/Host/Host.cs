using System.Numerics;

namespace Zelk.Engine;

/// <summary>The machine under the application: a window or none, its size and its focus.</summary>
public abstract class Host
{
    public abstract Vector2 ScreenSize { get; }

    /// <summary>Whether frames take real time. For the engine alone: no game code asks.</summary>
    internal virtual bool HasWindow => true;

    /// <summary>0 when unknown.</summary>
    public virtual float DotsPerInch { get; set; }

    /// <summary>Pixels that a keyboard on the screen covers at its lower edge; 0 while there is none.</summary>
    public virtual float KeyboardHeight { get; set; }

    public virtual ScreenMode ScreenMode { get; set; } = ScreenMode.Windowed;

    public virtual int RefreshRate => 60;

    public virtual IReadOnlyList<Resolution> Resolutions { get; } = [new(1280, 720), new(1600, 900), new(1920, 1080)];

    public virtual int DisplayCount => 1;

    public virtual int Display { get; set; }

    public virtual int VerticalSync { get; set; }

    public virtual bool Focused => true;

    public bool RunsInBackground { get; set; }

    /// <summary>The folder that the player's files go to.</summary>
    public abstract string DataFolder { get; }

    /// <summary>What was cut or copied last, here or in other programs.</summary>
    public virtual string Clipboard { get; set; } = "";

    public abstract void SetScreenSize(int width, int height);

    public virtual void KeepScreenOn()
    {
    }

    /// <summary>Adds the services that only this host has.</summary>
    protected internal virtual void Attach(App app)
    {
    }

    /// <summary>Gives back what belongs to one application.</summary>
    protected internal virtual void Detach()
    {
    }
}
