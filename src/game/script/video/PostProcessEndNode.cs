namespace Zelk;

/// <summary>Takes an effect off the picture.</summary>
public sealed class PostProcessEndNode : PostProcessBaseNode
{
    public override void Start()
    {
        if (Game.World.cameraControl is var camera && camera != null)
            camera.EndPostprocess(postprocess);
    }
}
