namespace Zelk;

/// <summary>Lays an effect over the picture.</summary>
public sealed class PostProcessBeginNode : PostProcessBaseNode
{
    public override void Start()
    {
        if (Game.World.cameraControl is var camera && camera != null)
            camera.BeginPostprocess(postprocess);
    }
}
