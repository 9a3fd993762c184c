/*
 * Rebuilds the shield's model from nothing: both links on the skeleton are emptied first, then at
 * most one copy of the rucksack prototype's template is attached.
 */
namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Puts the shield into the hand or, when both are needed, onto the back.</summary>
    public void InvalidateShield(InvalidateShieldMode mode)
    {
        if (_skeleton == null || _skeleton.ShieldLink == null)
            return;
        _skeleton.ShieldLink.DestroyChildren();
        if (_skeleton.ShieldBackLink != null)
            _skeleton.ShieldBackLink.DestroyChildren();
        if (!Character.HasShield)
            return;
        var bothHands = Character.WeaponProto is var weapon && weapon != null && weapon.BothHands;
        // Auto picks the back only for a two-handed weapon; with no weapon bothHands is false and
        // the shield goes to the hand.
        var onBack = mode == InvalidateShieldMode.Pickaback || (mode == InvalidateShieldMode.Auto && bothHands);
        var (link, template) = (onBack ? _skeleton.ShieldBackLink : _skeleton.ShieldLink, Character.Rucksack!.Prototype!.Template);
        if (link != null && template != null)
            Attach(template, link);
    }
}
