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

    public virtual bool Focused => true;

    public bool RunsInBackground { get; set; }

    /// <summary>The folder that the player's files go to.</summary>
    public abstract string DataFolder { get; }

    /// <summary>What was cut or copied last, here or in other programs.</summary>
    public virtual string Clipboard { get; set; } = "";

    /// <summary>Adds the services that only this host has.</summary>
    protected internal virtual void Attach(App app)
    {
    }

    /// <summary>Gives back what belongs to one application.</summary>
    protected internal virtual void Detach()
    {
    }
}
