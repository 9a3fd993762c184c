/*
 * Passes the player's choice of a recipe on to the bag and to the panels that tell about it. A
 * change of the toggle runs OnCraftItemSelect, which lets the bag move the ingredients, tells the
 * listeners, and has Select fill three tables for CraftInfoHUD. The tables are kept between calls
 * and hold data only while Select runs.
 */
namespace Zelk;

/// <summary>A recipe in the list, or the experiment above them all.</summary>
public sealed class CraftItemBtnHUD : Component, ISelect, IDeselect
{
    /// <summary>As many ingredients as there are cells.</summary>
    const int ROWS_COUNT = 4;

    /// <summary>Variants that are shown of each.</summary>
    const int COLUMNS_COUNT = 3;

    const int Sounds = 2;

    Toggle _toggle = null!;

    /// <summary>Turns its "IsOn" with the button.</summary>
    Animator? _animator;

    /// <summary>What the recipe makes.</summary>
    Picture? _picture;

    // Filled and emptied within one selection.
    [NonSerialized]
    readonly Sprite?[,] _sprites = new Sprite?[ROWS_COUNT, COLUMNS_COUNT];

    /// <summary>
    /// The needed count is the ingredient's, so it repeats for each of its variants in the row.
    /// </summary>
    [NonSerialized]
    readonly int[,] _counts = new int[ROWS_COUNT, COLUMNS_COUNT];

    [NonSerialized]
    readonly int[,] _availableCounts = new int[ROWS_COUNT, COLUMNS_COUNT];

    /// <summary>True when the button was switched off.</summary>
    [field: NonSerialized]
    public event Action<CraftItemBtnHUD, bool> OnCraftItemSelected = (_, _) => { };

    [field: NonSerialized]
    public SceneObject? CraftInfoPanel { get; set; }

    /// <summary>None for the experiment.</summary>
    [field: NonSerialized]
    public CraftProto? Proto { get; set; }

    static PlayerHUD Hud => Game.World.HUD;

    public void Init(CraftProto? proto, SceneObject? craftInfoPanel)
    {
        (Proto, CraftInfoPanel) = (proto, craftInfoPanel);
        if (_picture != null && proto != null && proto.result.Get().Exists(out var result))
            _picture.Sprite = result.Icon.Get();
    }

    public void Activate()
    {
        // The selection is called outright, so it doesn't depend on OnStart having added its
        // handler yet.
        _toggle.IsOn = true;
        OnValueChanged();
        OnCraftItemSelect(true);
    }

    public void OnCraftItemSelect(bool select)
    {
        var bag = Hud.Inventory;
        if (!select)
        {
            OnCraftItemSelected(this, true);
            bag.OnCraftItemDeselected(Proto);
            bag.ResetCraftItem();
            return;
        }
        // The bag selects first, since its answer says which variant to show for each ingredient,
        // and the indexer below is then taken from the bag as the selection left it.
        var initialIndices = bag.OnCraftItemSelect(Proto);
        Hud.PlayUISound(Hud.GetButtonSound(Sounds).m_AudioUp);
        OnCraftItemSelected(this, false);
        Select(bag.GetItemsIndexer(true), initialIndices);
    }

    public void Select(InventoryHUD.InventoryItemsIndexer? indexer, int[] initialIndices)
    {
        var info = Hud.Inventory.CraftInfo;
        // The experiment has no ingredients to list, so the tables stay untouched and the free
        // cells are shown.
        if (Proto == null)
        {
            info.Show();
            return;
        }
        ClearTables();
        // Rows past the recipe's ingredients stay empty: with two ingredients, rows 2 and 3 keep
        // no sprite and zero counts, and CraftInfoHUD still reads them.
        for (var row = 0; row < Math.Min(Proto.ingredients.Length, ROWS_COUNT); row++)
        {
            var ingredient = Proto.ingredients[row];
            for (var column = 0; column < Math.Min(ingredient.variants.Length, COLUMNS_COUNT); column++)
            {
                var variant = ingredient.variants[column].Get();
                // A missing variant leaves a gap in its column, so the other columns still match
                // the variant numbers.
                if (variant == null)
                    continue;
                var cell = indexer?.ItemByPrototype(variant);
                _counts[row, column] = ingredient.count;
                _sprites[row, column] = variant.Icon.Get();
                // This counts the one stack that the indexer finds, and 0 if there is none.
                _availableCounts[row, column] = cell != null && cell.Item is { } item ? item.Count : 0;
            }
        }
        info.Show(_sprites, _counts, _availableCounts, initialIndices);
        // Show has read the tables by the time it returns, so nothing needs them any longer.
        ClearTables();
    }

    /// <summary>Looks again at what there is.</summary>
    public void InvalidateInfo(int[] initialIndices) => Select(Hud.Inventory.GetItemsIndexer(true), initialIndices);

    public void OnSelect(UiEvent e)
    {
        // With keyboard and mouse the selection is silent. Otherwise the sound needs a move of the
        // left stick.
        if (InputManager.InputType != InputType.KeyMouse && InputManager.HasMoveStick(InputManager.GamepadAxis.LeftStickX, InputManager.GamepadAxis.LeftStickY))
            Hud.PlayUISound(Hud.GetButtonSound(Sounds).m_AudioSelection);
    }

    public void OnDeselect(UiEvent e) => Deselect();

    public void Deselect() => Hud.HideItemSlotInfo();

    public void OnValueChanged()
    {
        if (_animator != null)
            _animator.SetBool("IsOn", _toggle.IsOn);
    }

    protected override void OnStart() => _toggle.OnChanged.Add(on =>
    {
        OnValueChanged();
        OnCraftItemSelect(on);
    }, this);

    void ClearTables()
    {
        Array.Clear(_sprites);
        Array.Clear(_counts);
        Array.Clear(_availableCounts);
    }
}
