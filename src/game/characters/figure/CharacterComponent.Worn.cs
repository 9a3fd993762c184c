namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Shows anew what is worn and, if asked, what is held.</summary>
    public void InvalidateAllSlots(bool shouldInvalidateWeapons)
    {
        if (shouldInvalidateWeapons)
            InvalidateWeapon(false, null);
        InvalidateRucksack();
        InvalidateCap();
        InvalidateArmor();
        InvalidateMask();
    }

    /// <summary>A shield on the back is no rucksack: it goes where the weapon lets it.</summary>
    public void InvalidateRucksack() =>
        Wear(_skeleton == null ? null : _skeleton.RucksackLink, Character.HasShield ? null : Character.Rucksack);

    public void InvalidateCap()
    {
        if (_skeleton == null)
            return;
        Paint(Wear(_skeleton.CapLink, Character.Cap), Character.Cap);
        InvalidateAppearance();
    }

    public void InvalidateArmor() => Wear(_skeleton == null ? null : _skeleton.ArmorLink, Character.Armor);

    public void InvalidateMask()
    {
        Paint(Wear(_skeleton == null ? null : _skeleton.MaskLink, Character.Mask), Character.Mask);
        InvalidateAppearance();
    }

    /// <summary>Takes off what hangs there and puts on something else, if anything.</summary>
    SceneObject? Wear(SceneObject? link, Uniform? uniform)
    {
        if (link == null)
            return null;
        link.DestroyChildren();
        var template = (uniform?.Prototype).Exists(out var proto) ? proto.Template : null;
        if (template == null)
            return null;
        var model = Attach(template, link);
        foreach (var lamp in model.GetAllInChildren<Light>(inactiveToo: true))
            lamp.SceneObject.Active = uniform!.Enabled;
        return model;
    }

    void Paint(SceneObject? model, Uniform? uniform)
    {
        if (model != null && uniform is not null)
            InvalidateSkinItem(model, uniform);
    }
}
