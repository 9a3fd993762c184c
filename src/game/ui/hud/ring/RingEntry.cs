using System.Numerics;

namespace Zelk;

/// <summary>Something that can be chosen from a ring.</summary>
public abstract class RingEntry : Component
{
    [NonSerialized]
    protected SceneObject? _go;

    /// <summary>From the ring's middle.</summary>
    public Vector2 Direction => RectNode.Of(SceneObject).Exists(out var rect) ? rect.AnchoredPosition : Vector2.Zero;

    public void SetActivated(bool activated)
    {
        if (Get<ShowContextText>().Exists(out var look))
            look.SetActivated(activated);
    }

    protected override void OnStart() => _go = SceneObject;
}
