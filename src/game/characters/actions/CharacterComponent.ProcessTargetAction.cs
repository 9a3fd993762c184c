/*
 * Supplies FollowAction with a target and the cells to approach it from, then uses what the player
 * holds on that target. Do turns the owner to the target first, and the animation's callback hands
 * the target to Player.ProcessTarget.
 */
namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Brings the player's character near enough to a friend to use on them what it holds.</summary>
    public sealed class ProcessTargetAction : FollowAction
    {
        readonly ITargetable _target;

        /// <summary>
        /// One cell less than the distance given, but not below 0: 3 becomes 2, while 1 and 0 both
        /// become 0.
        /// </summary>
        public ProcessTargetAction(ITargetable target, int distance) => (_target, _activationRange) = (target, Math.Max(distance - 1, 0));

        protected override ITargetable Target => _target;

        public override void Do(CharacterComponent owner)
        {
            if (Game.World.battle.InBattle || Owner == null || !Alive(_target) || !owner.IsPlayer || !owner.CheckVisibility(_target))
                return;
            owner.LookAt(_target.TargetPosition, true);
            owner.UseAnim(() => Game.World.Player?.ProcessTarget(_target, false), "Use");
        }

        protected override void CollectCells(List<Node> cells, Pathfinder grid, CharacterComponent owner)
        {
            // A target that is no character, or stands off the grid, adds no cells.
            if (_target is not CharacterComponent friend || grid.FindNode(friend.Position) is not { } under)
                return;
            // Looks at the 3 by 3 block around the friend, the cell underneath included, and keeps
            // what is not lockable and can be walked by the owner.
            for (var x = -1; x <= 1; x++)
                for (var y = -1; y <= 1; y++)
                    if (grid.FindNodeByCell(under.x + x, under.y + y) is { lockable: false } cell && cell.CanWalkable(owner.GetPathId(), true))
                        cells.Add(cell);
        }
    }
}
