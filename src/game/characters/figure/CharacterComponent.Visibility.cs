using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    // Used again by each call: the map of the world hides the party in every frame.
    static readonly List<Renderer> Shown = [];
    static readonly List<Light> Carried = [];

    /// <summary>Shows or hides the character with all it carries, its lights too.</summary>
    public void SetVisible(bool visible)
    {
        SceneObject.CollectInChildren(Shown, inactiveToo: true);
        foreach (var renderer in Shown)
            renderer.Enabled = visible;
        Shown.Clear();
        SceneObject.CollectInChildren(Carried, inactiveToo: true);
        foreach (var light in Carried)
            light.Enabled = visible;
        Carried.Clear();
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
