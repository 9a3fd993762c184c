namespace Zelk;

/// <summary>For who wants a clean picture.</summary>
public sealed class HideBuildVersion : Component
{
    Toggle _toggle = null!;
    SceneObject _buildVersion = null!;

    public void HibeVersion() => _buildVersion.SetActive(_toggle.IsOn);
}
