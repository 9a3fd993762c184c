namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Brings the player's character near enough to a friend to use on them what it holds.</summary>
    public sealed class ProcessTargetAction : FollowAction
    {
        readonly ITargetable _target;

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
            if (_target is CharacterComponent friend && grid.FindClosestNode(friend.Position, friend.GetPathId(), true, 1, true) is { } beside)
                cells.Add(beside);
        }
    }
}
