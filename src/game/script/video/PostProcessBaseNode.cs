namespace Zelk;

/// <summary>Switches an effect of the whole picture.</summary>
public abstract class PostProcessBaseNode : StateNode
{
    protected string postprocess = "";

    protected override void Keys(NodeKeys keys) => keys.Text("postprocess", ref postprocess, always: true);
}
