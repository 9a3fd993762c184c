namespace Zelk;

/// <summary>Fights by a tree that an author drew, and not by the common rules. Most have none.</summary>
sealed class TreeFighter(AIControl owner)
{
    /// <summary>So often may a tree come to its end without any effect before the turn is over. Without that, a battle could stand still.</summary>
    const int MostIdlePasses = 60;

    BehaviorStateNode? _behavior;
    int idlePasses;
    int pointsLeft;

    public bool HasTree => _behavior is not null;

    Character Own => owner.CharacterComponent.Character;

    public void Load()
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
        root.SetGameObject(owner.CharacterComponent.SceneObject);
        _behavior = root;
    }

    public void BeginTurn() => idlePasses = 0;

    public void EndTurn() => _behavior?.Reset();

    /// <summary>One tick in each frame of the own turn. False while the turn has to wait.</summary>
    public bool Follow()
    {
        if (_behavior is null || !Game.World.battle.IsOwnTurn(owner.CharacterComponent))
            return true;
        if (AIControl.MustWait())
            return false;
        try
        {
            if (_behavior.Process())
                EndPass(_behavior);
        }
        catch (Exception e)
        {
            Log.Error($"{owner.CharacterComponent.Name} fights by the common rules, since its tree failed: {e.Message}");
            _behavior = null;
        }
        return true;
    }

    void EndPass(BehaviorStateNode tree)
    {
        tree.Reset();
        idlePasses = Own.AP == pointsLeft ? idlePasses + 1 : 0;
        pointsLeft = Own.AP;
        if (idlePasses >= MostIdlePasses)
            owner.SkipTurn(true);
    }
}
