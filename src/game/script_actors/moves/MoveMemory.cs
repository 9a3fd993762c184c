/*
 * Keeps a destination in the character's own keys as the parent's name and the child's index,
 * which Recall turns back into an object. Both keys are written and removed together.
 */
using System.Globalization;

namespace Zelk;

/// <summary>Where somebody is going, so that a loaded game sends them to the same place.</summary>
static class MoveMemory
{
    const string ParentKey = "_ENTITY_MOVETOOBJ_PN";
    const string ChildKey = "_ENTITY_MOVETOOBJ_CI";

    public static void Remember(Character who, SceneObject point)
    {
        // A point without a parent can't be described this way, so an older memory is dropped
        // rather than left to mislead Recall.
        if (point.Parent == null)
        {
            Forget(who);
            return;
        }
        who.AddKeyValue(ParentKey, point.Parent.Name);
        who.AddKeyValue(ChildKey, point.SiblingIndex.ToString(CultureInfo.InvariantCulture));
    }

    public static SceneObject? Recall(Character who)
    {
        if (!who.HasKey(ParentKey))
            return null;
        var parent = GameUtils.FindInLevel(who.GetValue(ParentKey));
        if (parent == null)
        {
            Forget(who);
            return null;
        }
        // NumberStyles.None admits digits only, so "-1" fails to parse and no negative index
        // reaches Children; "2" yields the third child if there are that many.
        var known = int.TryParse(who.GetValue(ChildKey), NumberStyles.None, CultureInfo.InvariantCulture, out var index);
        return known && index < parent.Children.Count ? parent.Children[index] : null;
    }

    public static void Forget(Character who)
    {
        who.RemoveKey(ParentKey);
        who.RemoveKey(ChildKey);
    }
}
