namespace Zelk;

/// <summary>Fights by a tree that an author drew, and not by the common rules. Most have none.</summary>
sealed class TreeFighter(AIControl owner)
{
    /// <summary>So often may a tree come to its end without any effect before the turn is over. Without that, a battle could stand still.</summary>
    const int MostIdlePasses = 60;

    BehaviorStateNode? _behavior;
    int idlePasses;
    int pointsLeft;
    bool ticks;

    /// <summary>A flight can end the turn in the middle of a tick. The steps above still need to know where they are.</summary>
    bool resetDue;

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

    public void EndTurn()
    {
        resetDue = ticks;
        if (!ticks)
            _behavior?.Reset();
    }

    /// <summary>One tick in each frame of the own turn. False while the turn has to wait.</summary>
    public bool Follow()
    {
        if (_behavior is null || !Game.World.battle.IsOwnTurn(owner.CharacterComponent))
            return true;
        if (AIControl.MustWait())
            return false;
        try
        {
            ticks = true;
            var finished = _behavior.Process();
            ticks = false;
            if (resetDue)
                _behavior.Reset();
            else if (finished)
                EndPass(_behavior);
            resetDue = false;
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
