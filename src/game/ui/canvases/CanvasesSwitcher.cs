namespace Zelk.UI.Utils;

/// <summary>Shows and hides the canvases of the interface by what they are for.</summary>
public sealed partial class CanvasesSwitcher : Component
{
    readonly bool[] _locks = new bool[(int)CanvasKind.Count];
    readonly List<Canvas>?[] _canvasesHash = new List<Canvas>?[(int)CanvasKind.Count];

    CanvasesInfo[] _canvases = [];

    public void SetCanvasesEnabled(CanvasKind kind, bool enabled)
    {
        if (kind == CanvasKind.None || _locks[(int)kind] || _canvasesHash[(int)kind] is not { } canvases)
            return;
        foreach (var canvas in canvases)
            canvas.Enabled = enabled;
    }

    /// <summary>Gives the canvases of this kind the opposite state. All others stay as they are.</summary>
    public void SetAllCanvasesEnabledExcept(CanvasKind kind, bool enabled) => SetCanvasesEnabled(kind, !enabled);

    /// <summary>A locked kind keeps its state while screens open and close over it.</summary>
    public void SetCanvasesChangesLocked(CanvasKind kind, bool enabled) => _locks[(int)kind] = enabled;

    public Canvas? GetFirstCanvas(CanvasKind kind) => _canvasesHash[(int)kind] is { Count: > 0 } canvases ? canvases[0] : null;

    public List<Canvas> GetAllCanvases(bool onlyActive) =>
        [.. _canvases.SelectMany(x => x.canvases).Distinct().Where(x => !onlyActive || x.Enabled)];

    /// <summary>Switches everything, locked or not, until <see cref="RestoreStoredEnabledState"/>.</summary>
    public void StoreEnabledStateAndSet(bool state)
    {
        // First all are read: a canvas may stand in two records.
        foreach (var info in _canvases)
            for (var i = 0; i < info.canvases.Length; i++)
                info.storedStates[i] = info.canvases[i].Enabled;
        foreach (var info in _canvases)
            foreach (var canvas in info.canvases)
                canvas.Enabled = state;
    }

    public void RestoreStoredEnabledState()
    {
        foreach (var info in _canvases)
            for (var i = 0; i < info.canvases.Length; i++)
                info.canvases[i].Enabled = info.storedStates[i];
    }

    protected override void OnCreate()
    {
        foreach (var info in _canvases)
        {
            if (info.canvases.Length == 0)
                continue;
            info.storedStates = new bool[info.canvases.Length];
            (_canvasesHash[(int)info.kind] ??= []).AddRange(info.canvases);
        }
    }
}
