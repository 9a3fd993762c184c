/*
 * Finishes when a dialog event has the chosen type and comes from an entity that fits the filter;
 * Happened leaves the subscription in place.
 */
namespace Zelk;

/// <summary>Goes on when a talk with somebody reaches a certain point.</summary>
public sealed class OnDialogEventNode : EventNode
{
    string filterName = "";
    GameEvents.DialogEventType dialogType;

    protected override void Listen(GameEvents events) => events.onDialogEvent += OnDialog;

    protected override void Ignore(GameEvents events) => events.onDialogEvent -= OnDialog;

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("filterName", ref filterName, always: true);
        keys.Choice("dialogType", ref dialogType);
    }

    void OnDialog(EntityComponent entity, GameEvents.DialogEventType type)
    {
        // An empty filter takes every entity. Expand runs at each event of the right type, not
        // once at loading.
        if (type == dialogType && (filterName.Length == 0 || entity.Name == Expand(filterName)))
            Happened();
    }
}
