namespace Zelk;

/// <summary>Lays an effect over the picture.</summary>
public sealed class PostProcessBeginNode : PostProcessBaseNode
{
    public override void Start()
    {
        if (Game.World.cameraControl.Exists(out var camera))
            camera.BeginPostprocess(postprocess);
    }
}
