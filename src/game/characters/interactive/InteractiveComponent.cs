using System.Numerics;

namespace Zelk;

public partial class InteractiveComponent : BehaviorComponent
{
    [NonSerialized]
    bool _isInited;

    public Interactive? interactive => Entity as Interactive;

    public override bool CanTargetable() =>
        interactive is { Prototype: var proto } own && proto != null && proto.HitPoints > 0 && own.damage < proto.HitPoints;

    public override void Use(CharacterComponent character) => character.SetAction(new UseAction(this));

    /// <summary>Somebody has a closer look.</summary>
    public void OnInfo() => PlayInteraction();

    public Vector3 GetTargetPosition(Vector3 center) => TargetPlaces.Nearest(SceneObject, center);

    protected override void OnStep()
    {
        var proto = interactive?.Prototype;
        if (!_isInited)
        {
            _isInited = true;
            Game.World.Player?.lastInteractive = this;
            PlayInteraction();
            PlayBehavior(false);
        }
        if (proto != null)
            InvalidateTargetInfo(proto.HitPoints, interactive!.damage);
    }

    protected internal void PlayInteraction()
    {
        var proto = interactive?.Prototype;
        if (proto != null && proto.Interact.IsValid())
            Game.World.PlayState(proto.Interact.Get(), SceneObject);
    }
}
