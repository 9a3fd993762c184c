/*
 * Brings a character to somebody and opens a dialog there. FollowAction does the walking and asks
 * CollectCells for places to stand; DoAction calls Do on arrival.
 */
namespace Zelk;

public sealed partial class CharacterComponent
{
    public sealed class DialogAction : FollowAction
    {
        /// <summary>Friends need not come as near, in units.</summary>
        const float AmongFriends = 2;

        readonly CharacterComponent _target;

        public DialogAction(CharacterComponent target) => (_target, _activationRange) = (target, 0);

        protected override ITargetable Target => _target;

        public override void Do(CharacterComponent owner)
        {
            // Owner is null when the action was activated during a battle, so it stays without
            // effect even if the battle has ended since.
            if (Game.World.battle.InBattle || Owner == null)
                return;
            // The target may have moved on since the way was found, so sight is checked anew.
            if (_target == null || !owner.CheckVisibility(_target))
                Game.World.HUD.Refuse("notification.you.cantget", _target);
            else if (_target.SceneObject.ActiveInHierarchy)
                owner.DoDialog(_target.SceneObject, null);
        }

        protected override void CollectCells(List<Node> cells, Pathfinder grid, CharacterComponent owner)
        {
            var proto = _target.Character.CharProto;
            // A TalkAddDist of 1 gives 1 for a stranger and 1 + 2 = 3 for a team mate.
            var wider = (proto == null ? 0 : proto.TalkAddDist) + (_target.IsTeamMate ? AmongFriends : 0);
            GameUtils.GetInteractiveEntityWalkableNodes(cells, _target, owner.GetPathId(), wider);
        }
    }
}
