namespace Zelk;

public sealed class PostProcessBeginNode : PostProcessBaseNode
{
    public override void Start()
    {
        if (Game.World.cameraControl is var camera && camera != null)
            camera.BeginPostprocess(postprocess);
    }
}
