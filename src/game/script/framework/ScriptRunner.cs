namespace Zelk;

/// <summary>Steps the running scripts. Whoever starts or stops one asks the <see cref="Game"/>, which has doors to here.</summary>
sealed class ScriptRunner(Game game)
{
    // Steps that follow each other at once are nested calls, and a loop of them would never come back.
    const int DeepestScript = 1000;

    // What a pass adds is stepped in the same pass; the rest of a longer row has to wait for the next one.
    const int LongestPass = 1000;

    /// <summary>The running steps of scripts. An empty place is a step that ended during the present pass.</summary>
    readonly List<StateNode?> mStates = [];

    int scriptDepth;

    /// <summary>A script went round without end, so that nothing more follows until its first caller has control again.</summary>
    bool scriptRunsAway;

    string loopReported = "";

    /// <summary>Goes on in the present pass, also when its script stops all others of its owner.</summary>
    StateNode? stepping;

    public void Play(StateNode? node, SceneObject? owner, bool delayed)
    {
        if (node is null || scriptRunsAway)
            return;
        if (scriptDepth >= DeepestScript)
        {
            scriptRunsAway = true;
            Log.Error($"A loop without a step that waits was ended: {node.Place}.");
            return;
        }
        scriptDepth++;
        node.InitState(owner);
        if (Try(node, starts: true) && (delayed || !Try(node, starts: false)))
            mStates.Add(node);
        if (--scriptDepth == 0)
            scriptRunsAway = false;
    }

    public void Play(TextAsset? script, SceneObject? owner)
    {
        if (script != null && script.Text.Length > 0)
            Play(CacheGameData.LoadSequence(script.Text, script.Name), owner, false);
    }

    public void PlayFile(string path, SceneObject? owner, bool delayed)
    {
        var script = ResourceManager.Load<TextAsset>(path, ResourceManager.EXT_SCRIPT);
        if (script == null || script.Text.Length == 0)
            Log.Error("Script file not found:" + path);
        else
            Play(CacheGameData.LoadSequence(script.Text, script.Name), owner, delayed);
    }

    public void Stop(SceneObject? owner)
    {
        var stopped = false;
        for (var i = 0; i < mStates.Count; i++)
        {
            if (mStates[i] is not { } node || node.gameObject != owner)
                continue;
            mStates[i] = null;
            stopped |= node != stepping;
        }
        if (stopped)
            game.HUD.FreeFrom(owner);
    }

    public void StopAll()
    {
        mStates.Clear();
        game.HUD.FreeFromScripts(stepping?.gameObject);
    }

    /// <summary>One pass. Scripts may start and stop others meanwhile, so the list is never shortened from within.</summary>
    public void Update()
    {
        var end = mStates.Count + LongestPass;
        for (var i = 0; i < mStates.Count; i++)
        {
            if (mStates[i] is not { } node)
                continue;
            if (i >= end)
            {
                ReportLoop(node);
                break;
            }
            stepping = node;
            // The script may have stopped all others and itself, and others may have begun in their places.
            if (Try(node, starts: false) && i < mStates.Count && mStates[i] == node)
                mStates[i] = null;
            stepping = null;
        }
        mStates.RemoveAll(static x => x is null);
    }

    /// <summary>Once, since the loop goes on with every frame.</summary>
    void ReportLoop(StateNode node)
    {
        if (loopReported != node.Place)
            Log.Error($"A loop goes round without a step that waits: {node.Place}.");
        loopReported = node.Place;
    }

    /// <summary>Starts a step, or asks whether it has ended. One that fails has, and the others go on.</summary>
    static bool Try(StateNode node, bool starts)
    {
        try
        {
            if (!starts)
                return node.Process();
            node.Start();
            return true;
        }
        catch (Exception e)
        {
            Log.Error($"A script failed: {node.Place}: {e.Message}");
            return !starts;
        }
    }
}
