namespace Zelk;

/// <summary>Steps the running scripts. Whoever starts or stops one asks the <see cref="Game"/>, which has doors to here.</summary>
sealed class ScriptRunner(Game game)
{
    // Steps that follow each other at once are nested calls, and a loop of them would never come back.
    const int DeepestScript = 1000;

    // A loop that was put off goes on in small portions, since each step may search for a way.
    const int StepsOfLoop = 20;

    // What a pass adds is stepped in the same pass; the rest of a longer row has to wait for the next one.
    const int LongestPass = 1000;

    // Hundreds run in the fullest place. A script that starts itself twice after each pause would fill the memory.
    const int MostSteps = 10_000;

    /// <summary>The running steps of scripts. An empty place is a step that ended during the present pass.</summary>
    readonly List<StateNode?> mStates = [];

    /// <summary>The steps at work, each of which has called the next.</summary>
    readonly Stack<StateNode> calls = new();

    /// <summary>What a loop without a pause has left for the next pass.</summary>
    readonly List<(StateNode Node, SceneObject? Owner)> putOff = [];

    /// <summary>Objects whose other scripts were stopped by one of their own, which may still give back what it took.</summary>
    readonly List<SceneObject?> owing = [];

    /// <summary>Behaviours that have begun anew since then, and so took nothing.</summary>
    readonly List<StateNode> anew = [];

    readonly HashSet<string> loopsReported = [];

    /// <summary>Room was made in this pass. Its empty places go with the end of the pass.</summary>
    bool madeRoom;

    int scriptDepth;

    /// <summary>A script went round without end, so that the rest is put off until its first caller has control again.</summary>
    bool scriptRunsAway;

    public void Play(StateNode? node, SceneObject? owner, bool delayed)
    {
        if (node is null)
            return;
        if (scriptRunsAway || scriptDepth >= DeepestScript)
        {
            scriptRunsAway = true;
            PutOff(node, owner);
            return;
        }
        scriptDepth++;
        node.InitState(owner);
        if (Try(node, starts: true) && (delayed || !Try(node, starts: false)))
        {
            if (mStates.Count >= MostSteps && !madeRoom)
                MakeRoom();
            mStates.Add(node);
            if (delayed && owing.Count > 0)
                anew.Add(node);
        }
        if (--scriptDepth == 0)
            scriptRunsAway = false;
    }

    /// <summary>Goes on with a step that had left, as within a pass: whatever follows may stop its owner's scripts.</summary>
    public void Resume(StateNode node) => Try(node, starts: false);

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
        var stopped = putOff.RemoveAll(x => x.Owner == owner) > 0;
        var goesOn = false;
        foreach (var node in calls)
            goesOn |= node.gameObject == owner;
        for (var i = 0; i < mStates.Count; i++)
        {
            if (mStates[i] is not { } node || node.gameObject != owner)
                continue;
            mStates[i] = null;
            stopped |= !calls.Contains(node);
        }
        if (!stopped)
            return;
        if (goesOn)
            owing.Add(owner);
        else
            game.HUD.FreeFrom(owner);
    }

    public void StopAll()
    {
        mStates.Clear();
        putOff.Clear();
        game.HUD.FreeFromScripts(calls.Count == 0 ? null : calls.Peek().gameObject);
    }

    /// <summary>One pass. Scripts may start and stop others meanwhile, so the list is never shortened from within.</summary>
    public void Update()
    {
        GoOnWithLoops();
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
            // The script may have stopped all others and itself, and others may have begun in their places.
            if (Try(node, starts: false) && i < mStates.Count && mStates[i] == node)
                mStates[i] = null;
        }
        mStates.RemoveAll(static x => x is null);
        madeRoom = false;
    }

    void MakeRoom()
    {
        madeRoom = true;
        var crowd = mStates.OfType<StateNode>().GroupBy(x => x.Graph).MaxBy(x => x.Count());
        if (crowd is null)
            return;
        Log.Error($"Over {MostSteps} steps ran at once, so these are stopped: {crowd.First().Place}.");
        for (var i = 0; i < mStates.Count; i++)
            if (mStates[i]?.Graph == crowd.Key)
                mStates[i] = null;
    }

    void PutOff(StateNode node, SceneObject? owner)
    {
        // Each once, since a loop that branches comes to the same steps over and over.
        if (putOff.Contains((node, owner)))
            return;
        putOff.Add((node, owner));
        ReportLoop(node);
    }

    void GoOnWithLoops()
    {
        if (putOff.Count == 0)
            return;
        var steps = putOff.ToArray();
        putOff.Clear();
        foreach (var (node, owner) in steps)
        {
            scriptDepth = DeepestScript - StepsOfLoop;
            Play(node, owner, false);
            (scriptDepth, scriptRunsAway) = (0, false);
        }
    }

    void ReportLoop(StateNode node)
    {
        if (loopsReported.Add(node.Graph))
            Log.Warning($"A loop goes round without a step that waits: {node.Place}.");
    }

    /// <summary>Starts a step, or asks whether it has ended. One that fails has, and the others go on.</summary>
    bool Try(StateNode node, bool starts)
    {
        calls.Push(node);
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
        finally
        {
            node.TellOfMissing();
            calls.Pop();
            if (calls.Count == 0 && owing.Count > 0)
                GiveBack();
        }
    }

    /// <summary>A script that still waits gives back by itself.</summary>
    void GiveBack()
    {
        foreach (var owner in owing)
            if (!mStates.Exists(x => x is not null && x.gameObject == owner && !anew.Contains(x)) && !putOff.Exists(x => x.Owner == owner))
                game.HUD.FreeFrom(owner);
        owing.Clear();
        anew.Clear();
    }
}
