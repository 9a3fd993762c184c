/*
 * Keeps one pooled portrait for each team mate while the row is enabled. Enabling first subscribes
 * to the model and then adds those already there; disabling unsubscribes and hands the portraits
 * back to the pool. The dictionary ties each character to its portrait, so removal finds the right
 * one.
 */
using System.Numerics;
using Zelk.Common;

namespace Zelk;

/// <summary>A row of portraits that follows the party as people join and leave.</summary>
public sealed class TeamMatesView : Component
{
    readonly Dictionary<CharacterComponent, CharacterComponetStorage> _teammates = [];

    /// <summary>Whom the views of the screen show.</summary>
    CharacterComponetStorage? _selectedStorage;
    TeamMatesModel _teamMatesModel = null!;
    Template _template = null!;

    /// <summary>Leaves the choice and the row's place as they are.</summary>
    bool _isCharacteristics;

    [NonSerialized]
    ObjectPool<CharacterComponetStorage>? _teamMatePool;

    public void AddTeamMate(CharacterComponent cc)
    {
        // Somebody who already has a portrait keeps it, so adding twice makes no second one.
        if (!_teammates.TryGetValue(cc, out var portrait))
            _teammates[cc] = portrait = _teamMatePool!.Get()!;
        portrait.CharacterComponent.Set(cc);
        var shown = portrait.SceneObject;
        shown.SetParent(SceneObject, keepWorld: false);
        // Moves it to the end, since a portrait from the pool may still stand in an earlier place.
        shown.SiblingIndex = SceneObject.Children.Count - 1;
        shown.LocalScale = Vector3.One;
        shown.Name = "ava_" + cc.SceneObject.Name;
        shown.SetActive(true);
        Rebuild();
    }

    public void RemoveTeamMate(CharacterComponent cc)
    {
        if (!_teammates.Remove(cc, out var portrait))
            return;
        _teamMatePool!.Release(portrait);
        portrait.SceneObject.SetActive(false);
    }

    protected override void OnEnable()
    {
        // Must exist before the first AddTeamMate, which takes from it; it outlives disabling, so
        // portraits are used again.
        _teamMatePool ??= new(() => _template.Instantiate(SceneObject).Get<CharacterComponetStorage>());
        _teamMatesModel.TeamMates.ItemAdded += AddTeamMate;
        _teamMatesModel.TeamMates.ItemRemoved += RemoveTeamMate;
        foreach (var mate in _teamMatesModel.TeamMates)
            AddTeamMate(mate);
        if (_isCharacteristics)
            return;
        var player = Game.World.PlayerCharacter;
        // Views that follow this storage begin with the player each time the row is enabled.
        if (player != null && _selectedStorage != null)
            _selectedStorage.CharacterComponent.Set(player);
        var row = RectNode.Of(SceneObject);
        if (row != null)
            row.AnchoredPosition = Vector2.Zero;
        // Needed even after the rebuilds in AddTeamMate, which don't happen when there are no team
        // mates.
        Rebuild();
    }

    protected override void OnDisable()
    {
        _teamMatesModel.TeamMates.ItemAdded -= AddTeamMate;
        _teamMatesModel.TeamMates.ItemRemoved -= RemoveTeamMate;
        // Walks a copy of the keys, because each call removes an entry from the dictionary.
        foreach (var mate in _teammates.Keys.ToArray())
            RemoveTeamMate(mate);
    }

    void Rebuild()
    {
        var row = RectNode.Of(SceneObject);
        if (row != null)
            row.RebuildLayout();
    }
}
