namespace Zelk;

/// <summary>Shows a video over everything, and may lead to another level. All other scripts end here.</summary>
public sealed class ShowVideoNode : StateNode
{
    string video = "";
    string nextLevel = "";
    string enterPoint = "";

    public override void Start()
    {
        // First, since scripts that end give back what the video is about to take.
        Game.World.StopStates();
        Game.World.HUD.ShowVideo(video, nextLevel, enterPoint, false, false);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("video", ref video);
        keys.Text("nextLevel", ref nextLevel);
        keys.Text("enterPoint", ref enterPoint);
    }
}
