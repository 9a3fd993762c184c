/*
 * Keeps two sets of entities, the selected and the highlighted, which share one outline per
 * entity. An entity may be in both, so clearing one set leaves the outline on whatever the other
 * still holds. Select and Highlight add to their set and draw at once, and
 * GetCharacterSelectionType picks the look for a character that comes through ShowTargetHighlight.
 * Reset empties both sets, ends a running scan and goes back to idle.
 */
namespace Zelk;

/// <summary>What the player sees as marked in the world: chosen things, targets, and the loot that is looked for.</summary>
public sealed partial class PlayerSelection(CharacterComponent owner)
{
    /// <summary>Turns the outline on; how wide it is, the renderer decides.</summary>
    const float Outlined = 0.002f;

    readonly HashSet<EntityComponent> mEntitySelected = [];
    /// <summary>
    /// GetHighlights hands this out when idle, so callers get an empty set and not null, even if
    /// mEntityHighlight still holds something.
    /// </summary>
    readonly HashSet<EntityComponent> _emptySet = [];
    HashSet<EntityComponent> mEntityHighlight = [];

    public enum SelectionType
    {
        Select,
        Target,
        Panic,
    }

    public enum Mode
    {
        Scanner,
        Highlighter,
        Idle,
    }

    public CharacterComponent CharacterComponent => owner;

    public int SelectedCount => mEntitySelected.Count;

    /// <summary>Marks a character. One that is marked as a target already keeps that look.</summary>
    public void Select(CharacterComponent cc)
    {
        mEntitySelected.Add(cc);
        if (mEntityHighlight.Contains(cc))
            return;
        // Only a living enemy can get Panic here, and only by stun. A stunned friend gets Select,
        // whereas GetCharacterSelectionType gives the same friend Panic.
        var type = cc.IsDead || !cc.IsEnemy(owner) ? SelectionType.Select : cc.HasStun ? SelectionType.Panic : SelectionType.Target;
        ShowOutline(cc, type, 0, Outlined);
    }

    public void SelectEntity(EntityComponent ec)
    {
        mEntitySelected.Add(ec);
        ShowOutline(ec, SelectionType.Select, 0, Outlined);
    }

    public bool HasSelection(EntityComponent entity) => mEntitySelected.Contains(entity);

    public void ClearSelection()
    {
        if (mEntitySelected.Count == 0)
            return;
        foreach (var entity in mEntitySelected)
            if (!mEntityHighlight.Contains(entity))
                HideSelection(entity);
        // Reached only when something was selected, so clearing an empty selection leaves an open
        // menu alone.
        Game.World.HUD.ContextMenu.Cancel();
        mEntitySelected.Clear();
    }

    public void Highlight(EntityComponent ec, SelectionType st)
    {
        mEntityHighlight.Add(ec);
        ShowOutline(ec, st, 0, Outlined);
    }

    /// <summary>False when the character is marked already.</summary>
    public bool ShowTargetHighlight(CharacterComponent character)
    {
        if (mEntityHighlight.Contains(character))
            return false;
        Highlight(character, GetCharacterSelectionType(character));
        return true;
    }

    public void StopHighlight(EntityComponent e)
    {
        if (mEntityHighlight.Remove(e))
            HideSelection(e);
    }

    public void ClearHighlight()
    {
        if (mEntityHighlight.Count == 0)
            return;
        foreach (var entity in mEntityHighlight)
            if (!mEntitySelected.Contains(entity))
                HideSelection(entity);
        mEntityHighlight.Clear();
    }

    /// <summary>The loot that is being looked for.</summary>
    public IReadOnlySet<EntityComponent> GetHighlights() => _mode == Mode.Idle ? _emptySet : mEntityHighlight;

    public SelectionType GetCharacterSelectionType(CharacterComponent character) =>
        character.HasPanic || character.HasStun ? SelectionType.Panic
        : character.IsEnemy(owner) ? SelectionType.Target
        : SelectionType.Select;

    public void Reset()
    {
        // An entity in both sets is skipped by the first call, because it is highlighted, and
        // hidden by the second, because the selection is empty by then.
        ClearSelection();
        ClearHighlight();
        if (_mode == Mode.Scanner)
            EndScan();
        (_waveRadius, _highlightLoot, _isFirstScanWave) = (0, false, true);
        ToIdle();
    }
}
