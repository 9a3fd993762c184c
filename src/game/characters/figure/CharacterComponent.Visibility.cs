using System.Numerics;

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

    /// <summary>People look small on the map of the world.</summary>
    public void SetScaleFactor(float factor) => SceneObject.LocalScale = new Vector3(factor);

    public static void MoveToLayer(SceneObject root, int layer) => root.SetLayerInChildren(layer);

    /// <summary>Whether zones notice the character.</summary>
    public void SetDetectCollision(bool value)
    {
        foreach (var body in SceneObject.GetAllInChildren<Body>())
            body.Detection = value;
    }
}
