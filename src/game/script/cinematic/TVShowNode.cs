namespace Zelk;

/// <summary>Goes on with the step for what is on television, counted from 0.</summary>
public sealed class TVShowNode : StateNode
{
    internal const string Key = "_TV_SHOW";

    public override void Start() => Done(Math.Max(0, Number(PlayerEntity?.GetValueOrZero(Key) ?? "")));
}
