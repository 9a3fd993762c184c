namespace Zelk;

/// <summary>Gives somebody another way to move. <see cref="AnimatorSetDefaultAnimTreeNode"/> doesn't take it back.</summary>
public sealed class SetAnimationOverrideListNode : FindObjectNode
{
    /// <summary>Marks what belongs to one character alone.</summary>
    const string Own = "__TEMP";

    readonly AnimationOverrideListRef clips = new();

    public override void Start()
    {
        var list = clips.Get();
        if (list == null || !TryGetCharacter(out var who))
            return;
        var animator = who.Animation;
        var overrides = animator == null ? null : animator.Overrides;
        if (animator == null || overrides == null)
        {
            Log.Error("!!");
            return;
        }
        // Others may move the same way, and shall go on doing so.
        if (overrides.Name != Own)
            overrides = new AnimationOverrides { Name = Own, Controller = overrides.Controller, Clips = new(overrides.Clips) };
        foreach (var clip in list.animations)
            overrides[clip.name] = clip.animation;
        animator.Overrides = overrides;
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("clips", ref clips.path, always: true);
    }
}
