namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Shows or hides the character with all it carries, its lights too.</summary>
    public void SetVisible(bool visible)
    {
        foreach (var renderer in SceneObject.GetAllInChildren<Renderer>(inactiveToo: true))
            renderer.Enabled = visible;
        foreach (var light in SceneObject.GetAllInChildren<Light>(inactiveToo: true))
            light.Enabled = visible;
    }
}
