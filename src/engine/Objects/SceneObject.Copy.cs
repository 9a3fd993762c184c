namespace Zelk.Engine;

public sealed partial class SceneObject
{
    /// <summary>A live copy of this object and all below it, beside it or under another parent.</summary>
    public SceneObject Copy(SceneObject? under = null) => Template.Enter(TreeCopy.Of(this), under == null ? parent : under);
}
