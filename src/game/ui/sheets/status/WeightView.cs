/*
 * Shows the carried weight against the limit and follows the inventory of the shown character.
 * Items that come or go only ask for a redraw through StartSetup; SetupLater does it one frame
 * later, so many changes cost one calculation. The handlers come off through UntilNext, and
 * OnDisable stops a redraw that still waits.
 */
namespace Zelk;

/// <summary>What somebody carries, beside what they can.</summary>
public sealed class WeightView : CharacterGaugeView
{
    const int GramsPerKilogram = 1000;

    /// <summary>However much comes and goes in a frame, one look at the end will do.</summary>
    [NonSerialized]
    Routine? _itemsSetup;

    public void StartSetup()
    {
        // A routine that is already waiting will read the newest weights anyway, so a second one
        // is not started.
        if (_itemsSetup is null && IsActive)
            _itemsSetup = StartRoutine(SetupLater());
    }

    public void HandleItemsChanged(Item item) => StartSetup();

    protected override void Show(CharacterComponent character)
    {
        var inventory = character.Character.Inventory;
        inventory.OnItemAdded += HandleItemsChanged;
        inventory.OnItemRemoved += HandleItemsChanged;
        UntilNext(() =>
        {
            inventory.OnItemAdded -= HandleItemsChanged;
            inventory.OnItemRemoved -= HandleItemsChanged;
        });
        StartSetup();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _itemsSetup?.Stop();
        _itemsSetup = null;
    }

    IEnumerator<Wait> SetupLater()
    {
        yield return Wait.NextFrame;
        // Cleared before any exit, or StartSetup would refuse every later request.
        _itemsSetup = null;
        var character = Followed;
        if (character == null)
            yield break;
        var (carried, most) = (character.Character.TotalWeight, character.Character.Stats.CarryWeight);
        // The share is taken from grams, and only the captions are divided: 12500 of 50000 fills
        // 0.25 and reads 12 of 50.
        Show((float)carried / most, carried / GramsPerKilogram, most / GramsPerKilogram);
    }
}
