/*
 * Keeps the labels beside the four clothing cells in step with what lies in them. WatchClothes
 * makes one watcher per cell, which subscribes to the cell's change event and runs a stored action
 * for each of its labels whenever that event fires. The watchers stay in fields, so that
 * IgnoreClothes can unsubscribe the same ones later.
 */
namespace Zelk;

// What is worn tells about itself beside its cell.
public sealed partial class InventoryHUD
{
    public Label? RucksackItemInfo;
    public Label? ArmorItemInfo;
    public Label? CapItemInfo;
    public Label? MaskItemInfo;

    // What belongs into the cells, while they are empty.
    public Label? RucksackText;
    public Label? ArmorText;
    public Label? CapText;
    public Label? MaskText;

    ItemTextChangeFunctor? _onRucksackTextChange;
    ItemTextChangeFunctor? _onArmorTextChange;
    ItemTextChangeFunctor? _onCapTextChange;
    ItemTextChangeFunctor? _onMaskTextChange;

    /// <summary>
    /// The cells must exist by now, and a second call needs IgnoreClothes before it: the fields
    /// would be overwritten and the earlier watchers would stay subscribed.
    /// </summary>
    void WatchClothes()
    {
        _onRucksackTextChange = Watch(RucksackItem, RucksackItemInfo, RucksackText);
        _onArmorTextChange = Watch(ArmorItem, ArmorItemInfo, ArmorText);
        _onCapTextChange = Watch(CapItem, CapItemInfo, CapText);
        _onMaskTextChange = Watch(MaskItem, MaskItemInfo, MaskText);
    }

    void IgnoreClothes()
    {
        _onRucksackTextChange?.Disconnect();
        _onArmorTextChange?.Disconnect();
        _onCapTextChange?.Disconnect();
        _onMaskTextChange?.Disconnect();
    }

    static ItemTextChangeFunctor Watch(InventoryDropZone place, Label? info, Label? label)
    {
        var watcher = new ItemTextChangeFunctor(place.Cell!);
        watcher.Add(info, static (item, text) =>
        {
            text.Text = item is null ? "" : Describe(item);
            // What isn't there takes no room in the list.
            text.SceneObject.SetActive(item is not null);
        });
        // The opposite of the label above: the placeholder shows only while the cell is empty.
        watcher.Add(label, static (item, text) => text.Enabled = item is null);
        return watcher;
    }

    static string Describe(Item item)
    {
        PlayerHUD.GetItemDesc(item, out var description, out _);
        return item.Prototype.Exists(out var proto) ? $"<b>{proto.Caption}\n</b>{description}" : "";
    }

    /// <summary>Rewrites labels when the item of a cell changes.</summary>
    sealed class ItemTextChangeFunctor
    {
        readonly InventorySlot cell;
        readonly List<Label> texts = [];
        readonly List<Action<Item?, Label>> actions = [];

        public ItemTextChangeFunctor(InventorySlot cell)
        {
            this.cell = cell;
            cell.OnItemChanged += OnItemChanged;
        }

        public void Add(Label? text, Action<Item?, Label> action)
        {
            // A label absent from the scene is left out of both lists, which must stay equally
            // long because OnItemChanged pairs them by index.
            if (text == null)
                return;
            texts.Add(text);
            actions.Add(action);
        }

        /// <summary>
        /// Until this runs, the cell's event keeps the watcher and its labels reachable.
        /// </summary>
        public void Disconnect() => cell.OnItemChanged -= OnItemChanged;

        void OnItemChanged(Item? item)
        {
            for (var i = 0; i < texts.Count; i++)
                actions[i](item, texts[i]);
        }
    }
}
