/*
 * Finds loot around the owner in each frame and lets it glow, either as a pulse within a radius
 * set by alertness and difficulty, or by the waves of a scanner. Either mode starts only from
 * Idle, and switching it off merely clears _highlightLoot; Update notices this through FindRadius,
 * which returns the mode to Idle. Two sets change places in each frame, so that what dropped out
 * can be told from what stays.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Looking for loot: all around at once, or with a scanner whose waves run outwards.</summary>
public sealed partial class PlayerSelection
{
    const float _waveSpeed = 15;
    /// <summary>
    /// How far a wave runs on beyond the scan radius while it fades.
    /// </summary>
    const float _waveDimMargin = 4;
    const float _intensityHigh = 0.6f;
    const float _intensityLow = 0.2f;
    const float None = -1;

    /// <summary>
    /// When the scanner first lit each entity; GlowOf times the flash from there.
    /// </summary>
    readonly Dictionary<EntityComponent, float> mEntityScanHitTime = [];
    readonly List<EntityComponent> gone = [];
    /// <summary>
    /// Used again for each search, which therefore yields 255 colliders at most.
    /// </summary>
    readonly Collider[] nearby = new Collider[255];
    HashSet<EntityComponent> before = [];
    Mode _mode = Mode.Idle;
    bool _highlightLoot;
    bool _isFirstScanWave = true;
    float _waveRadius;
    float _maxScanRadius;
    float _effectStartTime = None;

    public void SetHighlightLoot(bool isEnabled)
    {
        if (isEnabled && _mode == Mode.Idle)
            (_mode, _highlightLoot) = (Mode.Highlighter, true);
        else if (!isEnabled && _mode == Mode.Highlighter)
            _highlightLoot = false;
    }

    /// <summary>Switched off, the scanner still ends the wave that is on its way.</summary>
    public void SetScanner(bool isEnabled, float maxScanRadius)
    {
        if (isEnabled && _mode == Mode.Idle)
            (_mode, _highlightLoot, _maxScanRadius) = (Mode.Scanner, true, maxScanRadius);
        else if (!isEnabled && _mode == Mode.Scanner)
            _highlightLoot = false;
    }

    /// <summary>The step of each frame.</summary>
    public void Update()
    {
        if (_mode == Mode.Idle)
            return;
        // Only what comes and goes changes its looks: most loot is the same as in the frame before.
        (mEntityHighlight, before) = (before, mEntityHighlight);
        // No radius means that the search has just ended. The current set then stays empty, and
        // ForgetOld puts out all that glowed in the frame before.
        if (FindRadius() is { } radius)
            FindHighlightedLoots(owner.Position, radius);
        ForgetOld();
        foreach (var entity in mEntityHighlight)
            ShowBlink(entity, GlowOf(entity));
    }

    public void FindHighlightedLoots(Vector3 center, float radius)
    {
        // While a modal screen is open nothing is added, so Update lets the glow go out until it
        // closes.
        if (Game.World.HUD.HasModal)
            return;
        var count = Physics.Overlap(center, radius, nearby);
        // A thing with several colliders is found more than once, but the set keeps it once.
        for (var i = 0; i < count; i++)
            if (EntityComponentUtils.GetEntityFromObject(nearby[i].SceneObject) is var entity && FilterHighlightLoot(entity))
                mEntityHighlight.Add(entity!);
    }

    /// <summary>
    /// Null is allowed, as a collider may belong to no entity.
    /// </summary>
    public static bool FilterHighlightLoot(EntityComponent? entity) =>
        entity != null && entity is not DoorComponent && (entity is not CharacterComponent character || character.IsDead);

    public static int GetLootCost(EntityComponent entity) => entity switch
    {
        CharacterComponent body => body.Character.Inventory.GetCost(),
        ItemComponent { item: { } item } => item.GetCost(),
        ChestComponent { chest: { } chest } => chest.Inventory.GetCost(),
        InteractiveComponent { interactive: { } thing } => thing.Inventory.GetCost(),
        _ => 0,
    };

    public static float GetLootVisibilityScale() => Game.World.GetGameDifficult switch
    {
        Game.GameDifficult.Casual => 2,
        Game.GameDifficult.Expert => 0.5f,
        Game.GameDifficult.Survive => 0.25f,
        _ => 1,
    };

    /// <summary>How far loot shows now; none once the search is over.</summary>
    float? FindRadius()
    {
        // Stamped once per search, so the pulse starts from its low end.
        if (_effectStartTime < 0)
            _effectStartTime = (float)Time.Now;
        if (_mode == Mode.Scanner)
            return Scan();
        // With an alertness of 20 this gives 40 on Casual, 10 on Expert, 5 on Survive and 20
        // otherwise.
        if (_highlightLoot)
            return GetLootVisibilityScale() * owner.Character.Stats.Alertness;
        ToIdle();
        return null;
    }

    float? Scan()
    {
        // With a scan radius of 20 a wave grows to about 24, which takes 1.6 seconds at a speed of
        // 15, and then starts again from 0.
        if (_waveRadius < _maxScanRadius + _waveDimMargin)
        {
            _waveRadius += _waveSpeed * Time.Delta;
        }
        else
        {
            _waveRadius = 0;
            _isFirstScanWave = _isFirstScanWave && !_highlightLoot;
            // The scanner stops only here, between two waves, which is why a wave under way is
            // always finished.
            if (!_highlightLoot)
            {
                EndScan();
                return null;
            }
        }
        // For a scan radius of 20 the wave is fully visible up to 20, half at 22 and gone at 24.
        var alpha = _waveDimMargin > 0 ? Maths.Clamp01(1 - ((_waveRadius - _maxScanRadius) / _waveDimMargin)) : 1;
        Game.World.HUD.ShowScan(_waveRadius, alpha, owner.Position);
        // The first wave uncovers loot as it passes; later ones keep everything within the full
        // radius lit.
        return _isFirstScanWave ? _waveRadius : _maxScanRadius;
    }

    void EndScan()
    {
        _isFirstScanWave = true;
        mEntityScanHitTime.Clear();
        Game.World.HUD.HideScan();
        ToIdle();
    }

    void ToIdle() => (_mode, _effectStartTime) = (Mode.Idle, None);

    /// <summary>What was marked in the frame before and is not any more.</summary>
    void ForgetOld()
    {
        foreach (var entity in before)
        {
            if (mEntityHighlight.Contains(entity))
                continue;
            // What is selected must keep its line, so only its glow is turned off.
            if (entity != null && mEntitySelected.Contains(entity))
                Dim(entity);
            else
                HideSelection(entity!);
        }
        // Must be empty by the next frame, when Update swaps it in as the set to fill.
        before.Clear();
        if (mEntityScanHitTime.Count == 0)
            return;
        gone.Clear();
        foreach (var entity in mEntityScanHitTime.Keys)
            if (!mEntityHighlight.Contains(entity))
                gone.Add(entity);
        // Without its old time, an entity that is found again flashes anew.
        foreach (var entity in gone)
            mEntityScanHitTime.Remove(entity);
    }

    /// <summary>A pulse; under the scanner rather a flash that stays the brighter, the more the loot is worth.</summary>
    float GlowOf(EntityComponent entity)
    {
        var now = (float)Time.Now;
        // Swings between 0.2 and 0.6, with a peak about every 2.1 seconds.
        if (_mode != Mode.Scanner)
            return Maths.Lerp(_intensityLow, _intensityHigh, MathF.Abs(MathF.Sin((now - _effectStartTime) * 1.5f)));
        if (!mEntityScanHitTime.TryGetValue(entity, out var hit))
            mEntityScanHitTime[entity] = hit = now;
        var cost = GetLootCost(entity);
        // A cost of 10 gives 0.5, and from 15 upwards the limit of 0.6 holds. Worthless loot sinks
        // to 0 instead, and the change takes half a second from the hit.
        var bright = cost > 0 ? Math.Min(_intensityHigh, (cost / 50f) + 0.3f) : 0;
        return Maths.Lerp(_intensityLow, bright, (now - hit) * 2);
    }
}
