namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Goes after somebody who may move on, until the owner stands where it can see them. Never in a battle.</summary>
    public abstract class FollowAction : CharacterAction
    {
        readonly List<Node> cells = [];
        Node? _targetNode;
        bool _canUpdate;

        public override EntityComponent? Goal => Target as EntityComponent;

        protected CharacterComponent? Owner { get; private set; }

        protected abstract ITargetable Target { get; }

        public override void Activate(CharacterComponent owner)
        {
            _canUpdate = !Game.World.battle.InBattle;
            _targetNode = null;
            Owner = _canUpdate ? owner : null;
            Update();
        }

        public override void Update()
        {
            var owner = Owner;
            if (!_canUpdate || owner == null)
                return;
            if (!Alive(Target))
            {
                GiveUp(owner);
                return;
            }
            var grid = Pathfinder.Instance;
            if (grid == null)
            {
                _canUpdate = false;
                _activationPoint = Target.TargetPosition;
                owner.MoveTo(_activationPoint, _activationRange, true);
                return;
            }
            // A way is only looked for anew when the target has come into another cell.
            var (own, theirs) = (grid.FindNode(owner.Position), grid.FindNode(Target.TargetPosition));
            if (own is null || theirs == _targetNode)
                return;
            _targetNode = theirs;
            if (owner.HasPath && !own.CanWalkable(owner.GetPathId(), true))
                return;
            cells.Clear();
            CollectCells(cells, grid, owner);
            // Whoever walks holds a cell only once it is in there.
            cells.RemoveAll(x => x == theirs || !owner.CheckVisibilityByPos(Target, x.x, x.y));
            if (grid.FindPathDijkstra(owner.GetPathId(), own.GetPosition(), cells, true, false, !Game.World.battle.InBattle) is not { } nearest)
            {
                GiveUp(owner);
                return;
            }
            _activationPoint = nearest.GetPosition();
            owner.MoveTo(_activationPoint, _activationRange, true);
        }

        /// <summary>Where the owner might stand.</summary>
        protected abstract void CollectCells(List<Node> cells, Pathfinder grid, CharacterComponent owner);

        void GiveUp(CharacterComponent owner)
        {
            _activationRange = -1;
            _canUpdate = false;
            owner.Stop(false);
        }
    }
}
