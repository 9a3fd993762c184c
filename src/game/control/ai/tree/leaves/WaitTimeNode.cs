/*
 * Notes the time on entering and stays InProgress until seconds have passed since then, so each
 * new entry waits the full time again.
 */
namespace Zelk;

/// <summary>Does nothing for some seconds of play.</summary>
public sealed class WaitTimeNode : LeafNode
{
    float seconds = 1;
    double begun;

    protected override void OnEntered() => begun = Time.Now;

    protected override BehaviourResult Act(CharacterComponent who) => Time.Now < begun + seconds ? BehaviourResult.InProgress : BehaviourResult.Success;

    protected override void Keys(NodeKeys keys) => keys.Number("seconds", ref seconds, missing: 0);
}
