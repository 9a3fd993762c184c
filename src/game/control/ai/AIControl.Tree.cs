namespace Zelk;

// Some fight by a tree that their author drew, and not by the common rules.
public sealed partial class AIControl
{
    /// <summary>So often may a tree come to its end without any effect before the turn is over. Without that, a battle could stand still.</summary>
    const int MostIdlePasses = 60;

    BehaviorStateNode? _behavior;
    int idlePasses;
    int pointsLeft;

    public override void OnStart()
    {
        var proto = Own.CharProto;
        var graph = proto == null ? null : proto.aiBehaviorTree.Get();
        if (graph == null)
            return;
        if (CacheGameData.LoadSequence(graph.Text, graph.Name) is not BehaviorStateNode root || !root.IsTree([]))
        {
            Log.Error($"'{graph.Name}' is no tree to fight by.");
            return;
        }
        root.SetGameObject(CharacterComponent.SceneObject);
        _behavior = root;
    }

    /// <summary>One tick in each frame of the own turn.</summary>
    void FollowTree()
    {
        if (_behavior is not null && Game.World.battle.IsOwnTurn(CharacterComponent))
        {
            if (MustWait())
                return;
            try
            {
                if (_behavior.Process())
                    EndPass(_behavior);
            }
            catch (Exception e)
            {
                Log.Error($"{CharacterComponent.Name} fights by the common rules, since its tree failed: {e.Message}");
                _behavior = null;
            }
        }
        turnBegin = false;
    }

    void EndPass(BehaviorStateNode tree)
    {
        tree.Reset();
        idlePasses = Own.AP == pointsLeft ? idlePasses + 1 : 0;
        pointsLeft = Own.AP;
        if (idlePasses >= MostIdlePasses)
            Skip();
    }
}
