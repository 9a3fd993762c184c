namespace Zelk;

/// <summary>Takes an effect off the picture.</summary>
public sealed class PostProcessEndNode : PostProcessBaseNode
{
    public override void Start()
    {
        if (Game.World.cameraControl.Exists(out var camera))
            camera.EndPostprocess(postprocess);
    }
}
