/*
 * Dresses the figure in the skin, hair and beard held by its Character, and hides the latter two
 * under a cap or mask. InitAppearance writes its draws back to the Character, swaps the skin
 * materials by name and has Grow hang templates on the skeleton's links. InvalidateAppearance only
 * switches those links on or off, so it can run again whenever the clothing changes, without
 * growing anything anew.
 */
using static Zelk.UniformProto;

namespace Zelk;

public sealed partial class CharacterComponent
{
    const string Skins = "Models/Skins/";
    const string Looks = "Entities/Appearance/";

    // Dark, Brown, Gray, Blond, Blond_2, Foxy, DarkGray
    static readonly Color[] HairColors = [Color.Hex("110B0B"), Color.Hex("392613"), new(0.5f, 0.5f, 0.5f), Color.Hex("86694d"), Color.Hex("ffd092"), Color.Hex("d06b4b"), Color.Hex("585858")];

    /// <summary>
    /// The value less one is the index, so value 1 reads the first entry and HairColors must keep
    /// the order of the enum. Random and values past DarkGray give black.
    /// </summary>
    public static Color GetHairColor(Character.HairColor color) =>
        color is > Character.HairColor.Random and <= Character.HairColor.DarkGray ? HairColors[(int)color - 1] : Color.Black;

    /// <summary>Skin, hair and beard. What the character has not settled yet is drawn, and stays so.</summary>
    public void InitAppearance()
    {
        var who = Character;
        if (who._skin == Character.Skin.Random)
            who._skin = (Character.Skin)Rand.ForShow.Range(1, Enum.GetValues<Character.Skin>().Length);
        ShowSkin(who._skin);
        // Has to be settled before hair and beard, since Grow reads it to colour both.
        if (who._hairColor == Character.HairColor.Random)
            who._hairColor = (Character.HairColor)Rand.ForShow.Range(1, 8);
        // A negative value leaves the link as it is. Without a skeleton or link nothing is drawn
        // either, and Random stays for a later call.
        if (who._hair >= 0 && _skeleton != null && _skeleton.HairLink.Exists(out var hair))
        {
            if (who._hair == Character.Hair.Random)
                who._hair = (Character.Hair)(IsMale
                    ? Rand.ForShow.Range((int)Character.Hair_Man.Start, (int)Character.Hair_Man.End + 1)
                    : Rand.ForShow.Range((int)Character.Hair_Girl.Start, (int)Character.Hair_Girl.End + 1));
            // Hairless passes an empty style, with which Grow only clears the link.
            Grow(hair, who._hair > Character.Hair.Hairless ? who._hair.ToString() : "");
        }
        if (who._beard >= 0 && _skeleton != null && _skeleton.BeardLink.Exists(out var beard))
        {
            if (who._beard == Character.Beard.Random)
                who._beard = (Character.Beard)Rand.ForShow.Range(1, 9);
            Grow(beard, who._beard > Character.Beard.Shaved ? who._beard.ToString() : "");
        }
    }

    /// <summary>Hides hair and beard under what covers them.</summary>
    public void InvalidateAppearance()
    {
        if (_skeleton == null)
            return;
        // The masks are joined, so hair stays hidden as long as either piece covers it.
        var hidden = HiddenBy(Character.Cap) | HiddenBy(Character.Mask);
        if (_skeleton.HairLink != null)
            _skeleton.HairLink.SetActive(!hidden.HasFlag(AppearanceMask.Hair));
        if (_skeleton.BeardLink != null)
            _skeleton.BeardLink.SetActive(!hidden.HasFlag(AppearanceMask.Beard));
    }

    /// <summary>
    /// The parentheses let Exists run for a missing uniform too, which then hides nothing.
    /// </summary>
    static AppearanceMask HiddenBy(Uniform? uniform) =>
        (uniform?.Prototype).Exists(out var proto) ? proto.HideMask : AppearanceMask.None;

    void ShowSkin(Character.Skin skin)
    {
        // Material names count from zero: a skin of value 3 gives " 2".
        var suffix = skin switch
        {
            Character.Skin.NoSkin => "",
            > 0 => $" {(int)skin - 1}",
            _ => $" {(int)skin}",
        };
        foreach (var renderer in SceneObject.GetAllInChildren<SkinnedRenderer>())
            renderer.Materials = Array.ConvertAll(renderer.Materials, x => x == null ? null : FindSkin(x, suffix));
    }

    /// <summary>The material in another tone, or else in that of everybody.</summary>
    static Material FindSkin(Material old, string suffix)
    {
        // Cuts the old tone off, so that "Body 2" with suffix " 4" becomes "Body 4" and not "Body
        // 2 4". If that can't be loaded, "Body" is tried, and then the old material stays.
        var cut = old.Name.LastIndexOf(' ');
        var name = cut > 0 ? old.Name[..cut] : old.Name;
        var skin = ResourceManager.Load<Material>(Skins + name + suffix, ResourceManager.EXT_MATERIAL);
        if (skin == null && cut > 0)
            skin = ResourceManager.Load<Material>(Skins + name, ResourceManager.EXT_MATERIAL);
        return skin == null ? old : skin;
    }

    void Grow(SceneObject link, string style)
    {
        // Comes first, so that a repeated call replaces the old style, and an empty or unknown one
        // leaves the link bare.
        link.DestroyChildren();
        var template = style.Length == 0 ? null : ResourceManager.Load<Template>(Looks + style, ResourceManager.EXT_TEMPLATE);
        if (template == null)
            return;
        var color = GetHairColor(Character._hairColor);
        // Inactive renderers are coloured too, so that they have the right colour once they are
        // shown.
        foreach (var renderer in template.Instantiate(link).GetAllInChildren<Renderer>(inactiveToo: true))
            renderer.Values.Set("_Color", color);
    }
}
