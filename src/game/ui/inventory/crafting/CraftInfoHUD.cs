using Zelk.UI;

namespace Zelk;

/// <summary>The ingredients of the chosen recipe with their variants, or four free cells for an experiment.</summary>
public sealed class CraftInfoHUD : Component
{
    // The variants of each ingredient.
    public IngredientView[] ingredientViews1 = [];
    public IngredientView[] ingredientViews2 = [];
    public IngredientView[] ingredientViews3 = [];
    public IngredientView[] ingredientViews4 = [];

    TabView[] _tabViews = [];
    InventorySlot[] _ingredients = [];

    [NonSerialized]
    IngredientView[][] _ingredientViews = [];

    /// <summary>What the tutorial hears as soon as the page can be seen, since it points at things on it.</summary>
    [NonSerialized]
    TutorialEvent? _unreported;

    /// <summary>Tells the ingredient and the variant that the player wants.</summary>
    [field: NonSerialized]
    public event Action<int, int> OnItemChanged = (_, _) => { };

    public static void ChangeActivationState(InventorySlot[] slots, bool shouldActivate)
    {
        foreach (var slot in slots)
        {
            if (slot == null)
                continue;
            if (shouldActivate)
                slot.ActivateElements();
            else
                slot.DeactivateElements();
        }
    }

    public void Init()
    {
        if (_ingredientViews.Length > 0)
            return;
        _ingredientViews = [ingredientViews1, ingredientViews2, ingredientViews3, ingredientViews4];
        for (var i = 0; i < _tabViews.Length; i++)
        {
            var row = i;
            _tabViews[i].TabChanged = page => OnScrollValueChanged(row, page);
        }
    }

    public void Show()
    {
        ShowTabs(false);
        Report(TutorialEvent.ExpeimentSelected);
    }

    /// <param name="initialIndices">For each ingredient, the variant to show first.</param>
    public void Show(Sprite?[,] sprites, int[,] counts, int[,] availableCounts, int[] initialIndices)
    {
        ShowTabs(true);
        Init();
        for (var row = 0; row < _tabViews.Length; row++)
            _tabViews[row].Activate(initialIndices[row], SetSprites(_ingredientViews[row], row, sprites, counts, availableCounts));
        Report(TutorialEvent.ReceiptSelected);
    }

    public void ReportToTutorial()
    {
        if (_unreported is not { } shown || !IsActive)
            return;
        _unreported = null;
        Game.World.TutorialController.HandleEvent(shown);
    }

    public void Hide()
    {
    }

    public void OnScrollValueChanged(int scrollbar, int itemId) => OnItemChanged(scrollbar, itemId);

    /// <returns>How many variants there are to show.</returns>
    static int SetSprites(IngredientView[] views, int row, Sprite?[,] sprites, int[,] counts, int[,] availableCounts)
    {
        var shown = 0;
        for (var i = 0; i < views.Length; i++)
        {
            var (needed, available) = (counts[row, i], availableCounts[row, i]);
            if (views[i].SetSprite(sprites[row, i], available >= needed))
                shown++;
            views[i].SetText(needed, available);
        }
        return shown;
    }

    void Report(TutorialEvent shown)
    {
        _unreported = shown;
        ReportToTutorial();
    }

    void ShowTabs(bool shown)
    {
        foreach (var tabs in _tabViews)
            tabs.SceneObject.SetActive(shown);
        ChangeActivationState(_ingredients, !shown);
    }
}
