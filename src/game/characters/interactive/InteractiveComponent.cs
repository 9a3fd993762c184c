/*
 * Links an entity to its object in the scene. The first step runs the interaction script and the
 * behaviour once; each step refreshes the target info. Use hands the character a UseAction, which
 * comes back to PlayInteraction with the menu choice remembered when the action was made.
 */
using System.Numerics;

namespace Zelk;

public partial class InteractiveComponent : BehaviorComponent
{
    [NonSerialized]
    bool _isInited;

    public Interactive? interactive => Entity as Interactive;

    /// <summary>
    /// Objects without hit points, and those already broken, can't be aimed at.
    /// </summary>
    public override bool CanTargetable() =>
        interactive is { Prototype: var proto } own && proto != null && proto.HitPoints > 0 && own.damage < proto.HitPoints;

    public virtual bool CanUseInBattle => (interactive?.Prototype).Exists(out var proto) && proto.CanUseInBattle;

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
            // Nobody has chosen anything here yet.
            PlayInteraction(ContextMenuHUD.MenuType.None);
            PlayBehavior(false);
        }
        if (proto != null)
            InvalidateTargetInfo(proto.HitPoints, interactive!.damage);
    }

    /// <summary>As if that was the last choice in a ring, which is kept once for all things.</summary>
    protected internal void PlayInteraction(ContextMenuHUD.MenuType choice)
    {
        // Without a player there is nowhere to keep a choice, so the script runs without one.
        if (Game.World.Player is not { } player)
        {
            PlayInteraction();
            return;
        }
        var last = player.DefultMenuAction;
        player.DefultMenuAction = choice;
        PlayInteraction();
        // Put back so that the player's own last choice survives this call.
        player.DefultMenuAction = last;
    }

    protected internal void PlayInteraction()
    {
        var proto = interactive?.Prototype;
        if (proto != null && proto.Interact.IsValid())
            Game.World.PlayState(proto.Interact.Get(), SceneObject);
    }
}
