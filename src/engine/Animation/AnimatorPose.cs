namespace Zelk.Engine;

/// <summary>Mixes what an animator's layers play and shows it on the bones.</summary>
sealed class AnimatorPose(SceneObject root)
{
    readonly Dictionary<AnimatorLayer, bool[]> masks = [];
    BonePose[] shown = [];
    BonePose[] layer = [];

    public Rig Rig { get; } = new(root);

    /// <summary>The pose of the last frame, or that of rest.</summary>
    public ReadOnlySpan<BonePose> Shown => shown.Length != Rig.Rest.Length ? Rig.Rest : shown;

    /// <summary>Poses grow with the values that clips change, so all clips are looked at before the first pose is made.</summary>
    public void Expect(AnimationController controller)
    {
        foreach (var state in controller.Layers.SelectMany(x => x.States))
            foreach (var clip in state.Blend.Select(x => x.Clip).Append(state.Clip))
                if (clip != null && clip.ChangesValues)
                    Rig.PlacesOf(clip);
    }

    public void Show(Animator animator, LayerPlayer[] players)
    {
        if (shown.Length != Rig.Rest.Length)
        {
            (shown, layer) = ([.. Rig.Rest], new BonePose[Rig.Rest.Length]);
            masks.Clear();
        }
        Rig.Rest.CopyTo(shown, 0);
        for (var i = 0; i < players.Length; i++)
        {
            var weight = i == 0 ? 1 : players[i].Layer.Weight;
            if (weight <= 0 || players[i].IsEmpty)
                continue;
            players[i].Sample(animator, shown, layer);
            BonePose.Blend(shown, layer, weight);
            var mask = MaskOf(players[i].Layer);
            for (var bone = 0; bone < shown.Length; bone++)
                if (mask[bone])
                    shown[bone] = layer[bone];
        }
        Rig.Apply(shown);
    }

    bool[] MaskOf(AnimatorLayer of)
    {
        if (!masks.TryGetValue(of, out var mask))
            masks[of] = mask = Rig.Below(of.Bone);
        return mask;
    }
}
