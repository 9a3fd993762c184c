/*
 * Sorts the world's characters into team mates and those who might become such. Enabling it takes
 * in who is there already and listens for comers and goers; a change of a character's caps then
 * moves entries between the two lists. Disabling undoes this, so that enabling again starts from
 * empty lists.
 */
using static Zelk.Character;

namespace Zelk;

/// <summary>Keeps the list of the player's team mates while it is enabled, in the order in which they joined.</summary>
public sealed class TeamMatesModel : Component
{
    readonly List<CharacterComponent> _probableTeamMates = [];
    readonly List<IDisposable> _capsSubscriptions = [];

    [field: NonSerialized]
    public ObservableList<CharacterComponent> TeamMates { get; set; } = [];

    public void CheckNewBehavior(BehaviorComponent behavior)
    {
        // Characters come in here with a subscription even when they are no mates yet, or their
        // joining would go unnoticed.
        if (behavior is not CharacterComponent character || character.Character is null)
            return;
        _capsSubscriptions.Add(character.Character.Caps.Subscribe(CheckProbableTeamMates));
        if (character.IsTeamMate)
            TeamMates.Add(character);
        else
            _probableTeamMates.Add(character);
    }

    public void CheckRemovedBehavior(BehaviorComponent behavior)
    {
        if (behavior is not CharacterComponent character || character.Character is null)
            return;
        character.Character.Caps.DisposeSameSubscriptions(_capsSubscriptions);
        // A character stands in one list at a time, so the second is searched only when the first
        // did not have it.
        if (!TeamMates.Remove(character))
            _probableTeamMates.Remove(character);
    }

    /// <summary>Somebody joined or left; the value only says in which list to look.</summary>
    public void CheckProbableTeamMates(CharacterCaps caps)
    {
        // None looks for mates who have left, another value for those who have joined. Whose caps
        // changed is not told, so the whole list is asked.
        if (caps == CharacterCaps.None)
        {
            // Runs from the end, because RemoveAt moves the later entries down and a forward loop
            // would skip the one after each removal.
            for (var i = TeamMates.Count - 1; i >= 0; i--)
            {
                if (TeamMates[i] is var mate && mate.IsTeamMate)
                    continue;
                TeamMates.RemoveAt(i);
                _probableTeamMates.Add(mate);
            }
            return;
        }
        for (var i = _probableTeamMates.Count - 1; i >= 0; i--)
        {
            if (_probableTeamMates[i] is var other && !other.IsTeamMate)
                continue;
            _probableTeamMates.RemoveAt(i);
            TeamMates.Add(other);
        }
    }

    protected override void OnEnable()
    {
        var behaviors = Game.World.Behaviors;
        behaviors.OnItemAdded += CheckNewBehavior;
        behaviors.OnItemRemoved += CheckRemovedBehavior;
        // The event tells only of later arrivals, so those present are passed in by hand, from a
        // copy that stays the same if the collection changes meanwhile.
        foreach (var behavior in behaviors.ToArray())
            CheckNewBehavior(behavior);
    }

    protected override void OnDisable()
    {
        var behaviors = Game.World.Behaviors;
        // Unhooked first, so that nobody is added again while the lists are emptied.
        behaviors.OnItemAdded -= CheckNewBehavior;
        behaviors.OnItemRemoved -= CheckRemovedBehavior;
        foreach (var behavior in behaviors.ToArray())
            CheckRemovedBehavior(behavior);
        foreach (var subscription in _capsSubscriptions)
            subscription.Dispose();
        _capsSubscriptions.Clear();
        _probableTeamMates.Clear();
        TeamMates.Clear();
    }
}
