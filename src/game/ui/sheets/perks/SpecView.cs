/*
 * Turns a perk into a lower-case key, so BlackBelt becomes blackbelt, and hands it to both texts.
 */
namespace Zelk;

/// <summary>A trait, with what it does.</summary>
public sealed class SpecView : Component
{
    LocText _header = null!;
    LocText _description = null!;

    public void Setup(CharacterStats.Perk perk)
    {
        SceneObject.Name = perk.ToString().ToLowerInvariant();
        _header.SetKeyValues(SceneObject.Name);
        _description.SetKeyValues(SceneObject.Name);
    }
}
