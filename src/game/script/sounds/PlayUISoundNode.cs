namespace Zelk;

/// <summary>Plays a sound that comes from nowhere in the world.</summary>
public sealed class PlayUISoundNode : StateNode
{
    readonly AudioClipRef clip = new();

    public override void Start() => Game.World.HUD.PlayUISound(clip.Get());

    protected override void Keys(NodeKeys keys) => keys.Text("sound", ref clip.path, always: true);
}
