using System.Numerics;

namespace Zelk.Engine;

/// <summary>The interface: canvases, their layout before each drawing, and the pointer's way to their objects.</summary>
public sealed partial class UiSystem : Service
{
    readonly List<Canvas> canvases = [];
    readonly List<Canvas> drawn = [];
    bool sorted;
    Theme? theme;

    /// <summary>Colours and measures, from "UI/Theme"; plain ones where that file is missing.</summary>
    public Theme Theme => theme ??= App.Assets.HasFile("UI/Theme.asset") && App.Assets.Load<Theme>("UI/Theme") is { } loaded ? loaded : new Theme();

    /// <summary>How often texts were broken into lines: for those who check that nothing is done twice.</summary>
    public int TextsLaid { get; internal set; }

    /// <summary>How often groups of rectangles were laid out.</summary>
    public int LayoutsRun => Layouts.Runs;

    internal LayoutQueue Layouts { get; } = new();

    protected override void OnBegin()
    {
        App.Assets.Add(new VectorLoader());
        App.Get<Stage>().PaintFlat = (canvas, width, height) => Draw(canvas, width, height);
        BeginInput();
        App.Frame.Add(FramePhase.Input, FitScreen);
        App.Frame.Add(FramePhase.Input, ReadInput);
        App.Frame.Add(FramePhase.Layout, FitScreen);
        App.Frame.Add(FramePhase.Layout, Layouts.Run);
        if (App.Host.HasWindow)
            WarmUp();
    }

    internal void Add(Canvas canvas)
    {
        canvases.Add(canvas);
        sorted = false;
    }

    internal void Remove(Canvas canvas) => canvases.Remove(canvas);

    internal void CanvasesChanged() => sorted = false;

    /// <summary>Those that are drawn on their own, the lowest first.</summary>
    List<Canvas> Canvases()
    {
        if (!sorted)
        {
            // Equal orders keep the order in which the canvases came.
            for (var i = 1; i < canvases.Count; i++)
                for (var j = i; j > 0 && canvases[j - 1].Order > canvases[j].Order; j--)
                    (canvases[j - 1], canvases[j]) = (canvases[j], canvases[j - 1]);
            sorted = true;
        }
        drawn.Clear();
        foreach (var canvas in canvases)
            if (!canvas.IsInner || (canvas.IsApart && IsShown(canvas)))
                drawn.Add(canvas);
        return drawn;
    }

    /// <summary>An inner canvas goes with those around it.</summary>
    static bool IsShown(Canvas canvas)
    {
        for (var at = canvas.SceneObject.Parent; at is not null; at = at.Parent)
            if (at.Get<Canvas>() is { Enabled: false })
                return false;
        return true;
    }

    void FitScreen()
    {
        foreach (var canvas in canvases)
            canvas.FitScreen();
    }
}
