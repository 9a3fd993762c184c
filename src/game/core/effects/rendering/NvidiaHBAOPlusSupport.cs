namespace Zelk;

/// <summary>Shows its object only where those soft shadows are supported, or only where they are not.</summary>
public sealed class NvidiaHBAOPlusSupport : Component
{
    public bool whether = true;

    protected override void OnStart() => SceneObject.SetActive(whether == HBAOPlus.HasHBAOPlusSupport());
}
