/*
 * Replaces one named movement of a character with a clip, handing SetOverrideAnimations a list of
 * one.
 */
using AnimationOverride = Zelk.AnimationOverrideList.AnimationOverride;

namespace Zelk;

/// <summary>Lets somebody do one movement another way.</summary>
public sealed class SetAnimationOverrideNode : FindObjectNode
{
    readonly AnimationClipRef clip = new();
    string anim = "";
    CharacterComponent? _characterComponent;

    public override void Start()
    {
        // Once found, the character is kept, so a later Start of the same node acts on it without
        // another lookup.
        if (_characterComponent == null && TryGetCharacter(out var who))
            _characterComponent = who;
        if (_characterComponent != null)
            _characterComponent.SetOverrideAnimations([new AnimationOverride { name = anim, animation = clip.Get() }]);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("anim", ref anim);
        keys.Text("clip", ref clip.path, always: true);
    }
}
