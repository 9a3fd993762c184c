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
