/*
 * Dresses a mannequin from its own inventory. For each kind of gear Best picks the dearest
 * prototype, and Show puts its model under the child named by the link. Nothing is taken out of
 * the inventory, and the node may run again after the goods have changed, because each place is
 * cleared first.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Shows the dearest pieces that a mannequin has in its box.</summary>
public sealed class MannequinDressNode : StateNode
{
    CreatureProto.GenderType genderType = CreatureProto.GenderType.Male;
    string armorLink = "";
    string weaponLink = "";
    string capLink = "";
    string maskLink = "";
    string backpackLink = "";
    string shieldLink = "";

    public override void Start()
    {
        // Only an Interactive has the box that is read here.
        if (Owner is not Interactive mannequin)
            return;
        var goods = mannequin.Inventory.GetItems();
        Show(armorLink, Best(goods, static x => IsWorn(x, UniformType.Armor)));
        Show(capLink, Best(goods, static x => IsWorn(x, UniformType.Cap)));
        Show(maskLink, Best(goods, static x => IsWorn(x, UniformType.Mask)));
        Show(weaponLink, Best(goods, static x => x is Weapon));
        // Shields share the uniform type of backpacks, so the perk decides which of the two places
        // a piece belongs to.
        Show(backpackLink, Best(goods, static x => IsWorn(x, UniformType.Backpack) && !IsShield(x)));
        Show(shieldLink, Best(goods, static x => IsWorn(x, UniformType.Backpack) && IsShield(x)));
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Choice("genderType", ref genderType, required: true);
        keys.Text("armorLink", ref armorLink, always: true);
        keys.Text("weaponLink", ref weaponLink, always: true);
        keys.Text("capLink", ref capLink, always: true);
        keys.Text("maskLink", ref maskLink, always: true);
        keys.Text("backpackLink", ref backpackLink, always: true);
        keys.Text("shieldLink", ref shieldLink, always: true);
    }

    static bool IsWorn(Item item, UniformType type) => item is Uniform { Prototype: var proto } && proto != null && proto.UniformType == type;

    static bool IsShield(Item item) => item is Uniform { Prototype: var proto } && proto != null && proto.HasPerk(UniformPerk.Shield);

    /// <summary>Of equally dear ones the first.</summary>
    static ItemProto? Best(List<Item> goods, Predicate<Item> fits)
    {
        ItemProto? best = null;
        // Items without a prototype are passed over, and null comes back if nothing fits.
        foreach (var item in goods)
            if (fits(item) && item.Prototype.Exists(out var proto) && (best == null || best.Cost < proto.Cost))
                best = proto;
        return best;
    }

    void Show(string link, ItemProto? proto)
    {
        // An empty link means that this mannequin has no such place.
        var place = link.Length == 0 ? null : gameObject!.Find(link);
        if (place == null)
            return;
        // Cleared even when there is nothing to show, so a piece that has left the box disappears
        // from the mannequin too.
        place.DestroyChildren();
        var template = proto == null ? null : proto.Template;
        if (template == null)
            return;
        // The template is the one used for real items, so what makes it an entity and lets it
        // collide is taken off below.
        var model = template.Instantiate(place);
        (model.LocalPosition, model.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        // Only to be looked at.
        foreach (var entity in model.GetAll<EntityComponent>())
            entity.Destroy();
        foreach (var collider in model.GetAll<Collider>())
            collider.Destroy();
        // Inactive parts are searched too, for the fitting one may be switched off in the
        // template. Parts for the other gender are destroyed, not hidden.
        foreach (var part in model.GetAllInChildren<GenderLink>(inactiveToo: true))
            if (part.gender == genderType)
                part.SceneObject.SetActive(true);
            else
                part.SceneObject.Destroy();
    }
}
