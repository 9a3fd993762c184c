using System.Numerics;
using Zelk.Common;

namespace Zelk;

/// <summary>Hands out the plates over targets.</summary>
public sealed partial class TargetInfoPool : Component
{
    const int MAX_INFOS_COUNT = 256;

    Template? _template;

    [NonSerialized]
    ObjectPool<TargetInfoHUD>? _targetsPool;

    /// <summary>None when there are too many already.</summary>
    public TargetInfoHUD? GetFreeTargetInfo()
    {
        _targetsPool ??= new(Create, MAX_INFOS_COUNT);
        return _targetsPool.Get(shown.Add);
    }

    /// <summary>Whose plate is seen at a point of the screen; the selected one lies before the others.</summary>
    public EntityComponent? FindOwnerAt(Vector2 point)
    {
        var camera = Camera.Main;
        TargetInfoHUD? found = null;
        if (camera != null)
            foreach (var plate in shown)
                if (plate.Covers(camera, point) && (found == null || plate.toEnlarge))
                    found = plate;
        return found == null ? null : found.Owner;
    }

    /// <summary>Takes a plate back, which then fades.</summary>
    public void Release(TargetInfoHUD info)
    {
        shown.Remove(info);
        _targetsPool?.Release(info, static x => x.Free());
    }

    protected override void OnDisable()
    {
        shown.Clear();
        _targetsPool?.DestroyAll(static x => x.Free());
    }

    TargetInfoHUD Create() =>
        (_template == null ? new SceneObject("Plate", SceneObject) : _template.Instantiate(SceneObject)).GetOrAdd<TargetInfoHUD>();
}
