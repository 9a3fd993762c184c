namespace Zelk.Engine;

/// <summary>What a layer is playing. The time counts rounds through the clip: 1.5 is the middle of the second.</summary>
public readonly record struct AnimatorStateInfo(string Name, string Tag, float NormalizedTime, float Length);
