namespace Zelk.Balance;

/// <summary>Somebody of middling build in one suit of armour with the hat that goes with it.</summary>
public sealed class Outfit
{
    Outfit(UniformProto? armor, UniformProto? cap)
    {
        Name = armor == null ? "plain clothes" : cap == null ? armor.Name : $"{armor.Name}, {cap.Name}";
        Wearer = new Character { CharProto = new CharacterProto(), Armor = Make(armor), Cap = Make(cap) };
        Wearer.UpdateModifiers();
    }

    public string Name { get; }

    public Character Wearer { get; }

    /// <summary>The cheapest armour goes with the cheapest protection of the head, and so on.</summary>
    public static Outfit[] Find(IEnumerable<UniformProto> uniforms)
    {
        // Dogs have suits of their own.
        var all = uniforms.Where(x => !x.HasPerk(UniformPerk.Pet)).OrderBy(x => x.Cost).ToArray();
        var caps = all.Where(x => x.UniformType == UniformType.Cap && x.ArmorDurability > 0).ToArray();
        var armours = all.Where(x => x.UniformType == UniformType.Armor && x.ArmorDurability > 0);
        return [new Outfit(null, null), .. armours.Select((x, i) => new Outfit(x, i < caps.Length ? caps[i] : null))];
    }

    static Uniform? Make(UniformProto? proto) => proto == null ? null : proto.CreateEntity() as Uniform;
}
